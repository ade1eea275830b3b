import type { AssistTile } from '@/core/records/assist';
import type { Group } from '@/core/records/community';
import type { ListItem } from '@/core/records/lists';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

import { groupCategories } from '../shared/groupCategories.logic';

/** Which of the stored lists holds the chosen options of a category. */
const listOf: Record<string, string> = {
  'Apartment Type': 'apartmentType',
  Status: 'status',
  systemissues: 'systemIssues',
  publicGroups: 'groups',
  privateGroups: 'groups',
  careSettings: 'groups',
  'Assist Requests': 'assistTiles',
  location_status: 'locationStatus',
};
const lists = ['apartmentType', 'status', 'systemIssues', 'groups', 'assistTiles', 'locationStatus'];

/** The server's options with the community's own groups and assist tiles. */
export function completeTree(
  tree: readonly FilterNode[],
  groups: readonly Group[],
  tiles: readonly AssistTile[],
): FilterNode[] {
  const filled = groupCategories(groups);
  return tree.map((category) => {
    const { id } = category;
    if (id === 'Assist Requests' && tiles.length) {
      const current = tiles.filter(({ assist_tile }) => assist_tile.is_deleted === false);
      return { ...category, children: current.map(({ assist_tile: { id: tile, name = '' } }) => ({ id: tile, name })) };
    }
    if (listOf[String(id)] !== 'groups' || !groups.length) return category;
    return { ...category, children: filled.find((one) => one.id === id)?.children };
  });
}

const sameOption = (a: FilterNode, b: FilterNode) => String(a.id) === String(b.id) && a.category === b.category;

/** Options of one category, and those of sticky ones, go together; any other starts a new selection. */
export function choose(
  selection: readonly FilterNode[],
  option: FilterNode,
  wasSelected: boolean,
  multiselect = false,
): FilterNode[] {
  if (wasSelected) return selection.filter((other) => !sameOption(other, option));
  const joins = selection.length === 0 || option.categorySticky || selection[0]?.category === option.category;
  return multiselect && joins ? [...selection, option] : [option];
}

/** The selection as it is stored; what belongs to no list is dropped. */
export const toSelectedFilters = (selection: readonly FilterNode[]): Record<string, ListItem[]> =>
  Object.fromEntries(
    lists.map((list) => [list, selection.filter(({ category }) => listOf[String(category)] === list) as ListItem[]]),
  );
