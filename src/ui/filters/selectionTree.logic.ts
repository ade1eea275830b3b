import type { Permission } from '@/core/access/allows';
import { sameId } from '@/core/records/common';

type Id = string | number;

/** A category, a category within one, or a choice; the owner's other fields travel along. */
export type FilterNode = {
  id: Id;
  name?: string;
  children?: readonly FilterNode[];
  permission?: Permission;
  collapsed?: boolean;
  /** Top level: stays open when another category opens. */
  sticky?: boolean;
  /** Top level: several of its choices may be marked. */
  multiselect?: boolean;
  /** Top level: shown only beside a choice of the node with this id. */
  dependentId?: Id;
  parents?: readonly Id[];
  /** Below are the tree's own fields; the owner gets them with every node that was pressed. */
  selected?: boolean;
  category?: Id;
  categorySticky?: boolean;
  [field: string]: unknown;
};

type Chosen = readonly FilterNode[];
const has = (ids: readonly Id[] | undefined, id: Id) => ids?.some((other) => sameId(other, id)) ?? false;
/** A group and an assist tile may have the same id: the category tells them apart. */
const isSame = (one: Pick<FilterNode, 'id' | 'category'>, id: Id, category: Id | undefined) =>
  sameId(one.id, id) && (one.category === undefined || sameId(one.category, category));
const named = (id: Id | undefined) => id !== undefined && id !== '';

/** The tree as it is shown: marked and opened after what was chosen earlier. */
export function buildTree(items: readonly FilterNode[], chosen: Chosen = []): FilterNode[] {
  const opened = (node: FilterNode, marked: boolean, holdsChoice: boolean) => ({
    selected: marked,
    collapsed: marked || holdsChoice ? false : (node.collapsed ?? true),
  });
  const below = (parent: FilterNode, top: FilterNode): readonly FilterNode[] | undefined =>
    parent.children?.map((node) => ({
      ...node,
      ...opened(
        node,
        chosen.some((one) => isSame(one, node.id, top.id)),
        chosen.some((one) => has(one.parents, node.id)),
      ),
      category: top.id,
      categorySticky: top.sticky ?? false,
      dependentId: top.dependentId ?? '',
      parents: [...(node.parents ?? []), parent.id],
      children: below(node, top),
    }));
  return items.map((top) => ({
    ...top,
    ...opened(
      top,
      chosen.some(({ category }) => category !== undefined && sameId(category, top.id)),
      false,
    ),
    category: top.id,
    children: below(top, top),
  }));
}

/** Opens or closes a category. A category within another keeps that one open; every other one closes unless it is sticky. */
export const toggleCategory = (tree: readonly FilterNode[], id: Id): FilterNode[] =>
  tree.map((top) => {
    if (sameId(top.id, id)) return { ...top, collapsed: !top.collapsed };
    if (top.children?.some((node) => sameId(node.id, id))) {
      return {
        ...top,
        children: top.children.map((node) => (sameId(node.id, id) ? { ...node, collapsed: !node.collapsed } : node)),
      };
    }
    return top.sticky ? top : { ...top, collapsed: true };
  });

/** Turns the mark of the pressed node; without `multiselect` every other mark goes. */
export function toggleMark(
  tree: readonly FilterNode[],
  pressed: Pick<FilterNode, 'id' | 'category'>,
  multiselect = false,
): FilterNode[] {
  const visit = (node: FilterNode): FilterNode => ({
    ...node,
    selected: isSame(pressed, node.id, node.category) ? !node.selected : multiselect && node.selected,
    children: node.children?.map(visit),
  });
  return tree.map((top) => ({ ...visit(top), selected: isSame(pressed, top.id, top.category) && !top.selected }));
}

/** A category that depends on a choice shows beside it, beside its own choices, and beside others that depend on the same. */
export function isShown({ id, children, dependentId }: FilterNode, [first]: Chosen = []) {
  if (!children || !named(dependentId)) return true;
  if (!first) return false;
  const same = (one: Id | undefined, other: Id | undefined) => named(one) && named(other) && sameId(one!, other!);
  return same(dependentId, first.id) || same(id, first.category) || same(dependentId, first.dependentId);
}
