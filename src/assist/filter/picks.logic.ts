import type { AssistTileWithResponses } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

/** Tiles, tasks and people may have the same id: in the tree it names the kind too. */
type Kind = 'tile' | 'task' | 'user';

/** Which picks a stored list takes, the first that does; and of what kind they are when the tree opens again. */
export type Lists = Record<string, { kind: Kind; takes: (pick: FilterNode) => boolean }>;

export const isWholeTile = ({ subcategory }: FilterNode) => subcategory === 'assist_tiles';
export const isOf = (category: string) => (pick: FilterNode) => !isWholeTile(pick) && pick.category === category;

export const nodeOf = <Item extends { id: Id | number; name?: string }>(kind: Kind, item: Item) => ({
  ...item,
  id: `${kind}:${item.id}`,
});

/** The tiles that the board knows, each with what can be asked for under it. */
export const tileNodes = (
  tiles: readonly AssistTileWithResponses[],
  known: Readonly<Record<Id, { assist_tile: { name?: string } }>>,
): FilterNode[] =>
  tiles.flatMap(({ assist_tile: { assist_tile }, responses }) => {
    const tile = known[assist_tile.id];
    if (!tile) return [];
    const children = responses.map(({ id, response }) => nodeOf('task', { id, name: response }));
    const { name } = tile.assist_tile;
    return [{ ...nodeOf('tile', { id: assist_tile.id, name }), subcategory: 'assist_tiles', children }];
  });

/** Where the server's definition has no choices of its own, the app fills them in. */
export const filled = (definition: readonly FilterNode[], children: Record<string, readonly FilterNode[]>) =>
  definition.map((category) =>
    category.children && !category.children.length ? { ...category, children: children[category.id] ?? [] } : category,
  );

export const toPicks = (stored: Record<string, readonly ListItem[] | undefined>, lists: Lists): FilterNode[] =>
  Object.entries(lists).flatMap(([name, { kind }]) => (stored[name] ?? []).map((item) => nodeOf(kind, item)));

/** The lists of the store, in which the servers' ids stand. */
export const toLists = (picks: readonly FilterNode[], lists: Lists): Record<string, ListItem[]> => {
  const found = Object.fromEntries(Object.keys(lists).map((name): [string, ListItem[]] => [name, []]));
  for (const pick of picks) {
    const name = Object.keys(lists).find((list) => lists[list]!.takes(pick));
    const id = String(pick.id);
    if (name) found[name]!.push({ ...pick, id: id.slice(id.indexOf(':') + 1), name: pick.name ?? '' });
  }
  return found;
};

/** What a press leaves: choices of one category, and those of sticky ones, go together. */
export function toggleFilterPick(
  picks: readonly FilterNode[],
  pressed: FilterNode,
  wasPicked: boolean,
  multiselect: boolean | undefined,
): FilterNode[] {
  if (!multiselect) return [...picks];
  if (wasPicked)
    return picks.filter(
      ({ id, category }) => !(sameId(String(id), String(pressed.id)) && category === pressed.category),
    );
  const joins = !picks.length || pressed.categorySticky || picks[0]!.category === pressed.category;
  return joins ? [...picks, pressed] : [pressed];
}
