/*
 * Checks the functions behind the filter screen without drawing it: how a press changes the
 * selection, which stored list an option ends up in, and how groups and assist tiles fill the
 * tree.
 */
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

import { choose, completeTree, toSelectedFilters } from './filterTree.logic';

const option = (category: string, id: string, categorySticky = false): FilterNode => ({
  id,
  name: id,
  category,
  categorySticky,
});
const low = option('systemissues', 'lowbattery');
const off = option('systemissues', 'offline');
const missed = option('Status', 'misscall');
/**
 * This tile and the group below share the id '1', so only the category tells them apart.
 */
const tile = option('Assist Requests', '1', true);
const group = option('publicGroups', '1', true);

// Each row gives a title, the selection before, the pressed option, whether it was selected,
// whether the category allows several, and the selection after.
it.each<[string, FilterNode[], FilterNode, boolean, boolean, FilterNode[]]>([
  ['the first option', [], low, false, true, [low]],
  ['another of the same category', [low], off, false, true, [low, off]],
  ['another of a single-choice category', [low], off, false, false, [off]],
  ['an option of another category', [low, off], missed, false, true, [missed]],
  ['an option of a sticky category', [low], tile, false, true, [low, tile]],
  ['the same id in two categories', [tile, group], group, true, true, [tile]],
])('choosing %s', (_, selection, pressed, wasSelected, multiselect, expected) => {
  expect(choose(selection, pressed, wasSelected, multiselect)).toEqual(expected);
});

it('stores the options by what they filter and drops the unknown', () => {
  // The last option's category has no list, so it vanishes without an error, while lists that got
  // no option are still stored as empty ones.
  const stored = toSelectedFilters([low, tile, group, option('of a newer server', 'x')]);
  expect(stored).toEqual({
    apartmentType: [],
    status: [],
    systemIssues: [low],
    groups: [group],
    assistTiles: [tile],
    locationStatus: [],
  });
});

it('fills in the groups by kind and the assist tiles that still exist', () => {
  // 'Status' takes neither groups nor tiles, so its empty children must come through unchanged, as
  // '' in the result.
  const tree = ['publicGroups', 'privateGroups', 'careSettings', 'Assist Requests', 'Status'].map((id) => ({
    id,
    name: id,
    children: [],
  }));
  // Walkers stands before Bakers here but after it in the result, which checks the sorting by
  // name. Memory Care has a chat like the public groups, yet `care_setting` decides where it goes.
  const groups = [
    { id: '1', name: 'Walkers', chat: true },
    { id: '2', name: 'Bakers', chat: true },
    { id: '3', name: 'Board', chat: false },
    { id: '4', name: 'Memory Care', care_setting: true, chat: true },
  ];
  const tiles = [
    { assist_tile: { id: '7', name: 'Laundry', is_deleted: false } },
    { assist_tile: { id: '8', name: 'Gone', is_deleted: true } },
  ];
  // Each category is boiled down to its children's names, joined by commas.
  const names = completeTree(tree, groups, tiles).map(({ children }) => children?.map(({ name }) => name).join());
  expect(names).toEqual(['Bakers,Walkers', 'Board', 'Memory Care', 'Laundry', '']);
});
