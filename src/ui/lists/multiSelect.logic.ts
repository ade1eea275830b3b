import type { Permission } from '@/core/access/allows';
import type { ListItem } from '@/core/records/lists';

/** A category when it has `children`, else a choice. Further fields go back to the owner unchanged. */
export type SelectNode = ListItem & {
  children?: SelectNode[];
  permission?: Permission;
  /** False: the category starts open. */
  collapsed?: boolean;
  /** Top level: stays open when another category opens, and its choices join those of others. */
  sticky?: boolean;
  multiselect?: boolean;
  /** Top level: shown only along with a selection of what it depends on. */
  dependentId?: string | number;
  parents?: (string | number)[];
};

/** As the owner gets a pressed node and keeps it. */
export type SelectedNode = SelectNode & { category: string | number; categorySticky?: boolean; selected?: boolean };

const same = (a: unknown, b: unknown) => String(a) === String(b);

/** The same id may stand in two categories. */
export const isSelected = (node: SelectedNode, selection: readonly ListItem[]) =>
  selection.some(({ id, category }) => same(id, node.id) && same(category, node.category));

/** Every node with its category and the way to it. */
export function markNodes(items: readonly SelectNode[], selection: readonly ListItem[]): SelectedNode[] {
  const below = (node: SelectNode, top: SelectNode, parent: SelectNode): SelectedNode => {
    const marked: SelectedNode = {
      ...node,
      category: top.id,
      categorySticky: top.sticky ?? false,
      dependentId: top.dependentId ?? '',
      parents: [...(node.parents ?? []), parent.id],
    };
    if (node.children) marked.children = node.children.map((child) => below(child, top, node));
    return { ...marked, selected: isSelected(marked, selection) };
  };
  return items.map((top) => {
    const marked: SelectedNode = { ...top, category: top.id, children: top.children?.map((child) => below(child, top, top)) };
    return { ...marked, selected: isSelected(marked, selection) };
  });
}

export const nodeKey = ({ category, id }: SelectedNode) => `${category}/${id}`;

/** What is open at first: what holds a selected choice, and what says so itself. */
export function openAtFirst(tree: readonly SelectedNode[], selection: readonly ListItem[]): ReadonlySet<string> {
  const holdsSelected = (node: SelectedNode): boolean =>
    (node.children ?? []).some((child) => isSelected(child as SelectedNode, selection) || holdsSelected(child as SelectedNode));
  const categories = tree.flatMap((top) => [top, ...((top.children ?? []) as SelectedNode[])]).filter(({ children }) => children);
  return new Set(categories.filter((node) => node.collapsed === false || holdsSelected(node)).map(nodeKey));
}

/** Opening or closing a category closes the others, except sticky ones and the one that it stands in. */
export function toggleOpen(open: ReadonlySet<string>, tree: readonly SelectedNode[], pressed: SelectedNode): ReadonlySet<string> {
  const key = nodeKey(pressed);
  const next = new Set(open);
  for (const top of tree) if (!top.sticky && !same(top.id, pressed.category)) next.delete(nodeKey(top));
  if (!next.delete(key)) next.add(key);
  return next;
}

/** A dependent category shows while the first selected entry is, belongs to or shares what it depends on. */
export function isOffered({ id, children, dependentId }: SelectNode, [first]: readonly ListItem[]) {
  if (!children || !dependentId) return true;
  return first !== undefined && (same(dependentId, first.id) || same(id, first.category) || same(dependentId, first.dependentId));
}
