import { buildTree, isShown, toggleCategory, toggleMark, type FilterNode } from './selectionTree.logic';

const items: FilterNode[] = [
  { id: 'status', name: 'Status', children: [{ id: 1 }, { id: 2 }] },
  {
    id: 'groups',
    name: 'Groups',
    multiselect: true,
    sticky: true,
    children: [{ id: 3 }, { id: 4 }, { id: 'care', children: [{ id: 5 }, { id: 6 }] }],
  },
  { id: 'rooms', name: 'Rooms', dependentId: 'status', children: [{ id: 7 }] },
  { id: 'all', name: 'All' },
];

/** Open categories as id(…), marked nodes as id*. */
const drawn = (nodes: readonly FilterNode[]): string =>
  nodes
    .map(
      ({ id, selected, collapsed, children }) =>
        `${id}${selected ? '*' : ''}${children && !collapsed ? `(${drawn(children)})` : ''}`,
    )
    .join(' ');
const all = (tree: readonly FilterNode[]) =>
  drawn(
    tree.map(function open(node): FilterNode {
      return { ...node, collapsed: false, children: node.children?.map(open) };
    }),
  );

test.each<[string, FilterNode[], string]>([
  ['nothing', [], 'status groups rooms all'],
  ['a choice', [{ id: '2', category: 'status' }], 'status*(1 2*) groups rooms all'],
  [
    'a choice further in',
    [{ id: 5, category: 'groups', parents: ['care'] }],
    'status groups*(3 4 care(5* 6)) rooms all',
  ],
])('%s chosen earlier opens its categories', (_, chosen, expected) => {
  expect(drawn(buildTree(items, chosen))).toBe(expected);
});

test('every node carries where it stands', () => {
  expect(buildTree(items)[1]?.children?.[2]?.children?.[0]).toMatchObject({
    category: 'groups',
    categorySticky: true,
    dependentId: '',
    parents: ['care'],
  });
});

test('opening a category closes the others, except sticky ones and those around it', () => {
  let tree = toggleCategory(buildTree(items), 'groups');
  tree = toggleCategory(tree, 'status');
  expect(drawn(tree)).toBe('status(1 2) groups(3 4 care) rooms all');
  tree = toggleCategory(tree, 'care');
  expect(drawn(tree)).toBe('status groups(3 4 care(5 6)) rooms all');
});

test.each<[string, [id: string | number, multiselect?: boolean][], string]>([
  [
    'several choices',
    [
      [3, true],
      [5, true],
    ],
    'status(1 2) groups(3* 4 care(5* 6)) rooms(7) all',
  ],
  [
    'a second press',
    [
      [3, true],
      [3, true],
    ],
    'status(1 2) groups(3 4 care(5 6)) rooms(7) all',
  ],
  ['a single choice', [[3, true], [1], [2]], 'status(1 2*) groups(3 4 care(5 6)) rooms(7) all'],
  ['a choice at the top', [[1], ['all']], 'status(1 2) groups(3 4 care(5 6)) rooms(7) all*'],
])('marks %s', (_, presses, expected) => {
  expect(
    all(presses.reduce((tree, [id, multiselect]) => toggleMark(tree, { id }, multiselect), buildTree(items))),
  ).toBe(expected);
});

test('choices of two categories with the same id are told apart', () => {
  const twins = [
    { id: 'groups', children: [{ id: 1 }] },
    { id: 'tiles', children: [{ id: 1 }] },
  ];
  const tree = buildTree(twins, [{ id: 1, category: 'tiles' }]);
  expect(all(tree)).toBe('groups(1) tiles*(1*)');
  expect(all(toggleMark(tree, { id: 1, category: 'groups' }, true))).toBe('groups(1*) tiles(1*)');
});

test.each<[string, FilterNode[], boolean]>([
  ['nothing', [], false],
  ['the node it depends on', [{ id: 'status' }], true],
  ['its own choice', [{ id: 7, category: 'rooms' }], true],
  ['another that depends on the same', [{ id: 9, category: 'x', dependentId: 'status' }], true],
  ['something else', [{ id: 3, category: 'groups', dependentId: '' }], false],
])('a dependent category beside %s: %s', (_, chosen, expected) => {
  expect(isShown(items[2]!, chosen)).toBe(expected);
});
