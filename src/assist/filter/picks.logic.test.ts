import { isOf, isWholeTile, type Lists, toggleFilterPick, toLists, toPicks } from './picks.logic';

const lists: Lists = {
  assignees: { kind: 'user', takes: isOf('resolved_by') },
  assistTiles: { kind: 'tile', takes: isOf('categories') },
  assistRequestCategories: { kind: 'tile', takes: isWholeTile },
  assistResponses: { kind: 'task', takes: () => true },
};
const person = { id: 'user:a@b.org', name: 'A', category: 'resolved_by' };
const tile = { id: 'tile:5', name: 'Dining', category: 'categories' };
const whole = { id: 'tile:5', name: 'Dining', category: 'assist_requests', subcategory: 'assist_tiles' };
const task = { id: 'task:5', name: 'Diet', category: 'assist_requests', categorySticky: true };

it('stores what was picked by its own ids, and finds it again', () => {
  const picks = [person, tile, whole, task];
  const stored = toLists(picks, lists);
  expect(Object.entries(stored).map(([name, items]) => [name, items.map(({ id }) => id)])).toEqual([
    ['assignees', ['a@b.org']],
    ['assistTiles', ['5']],
    ['assistRequestCategories', ['5']],
    ['assistResponses', ['5']],
  ]);
  expect(toPicks(stored, lists)).toEqual(picks);
});

it.each([
  ['the first', [], tile, false, true, [tile]],
  ['one of another category', [person], tile, false, true, [tile]],
  ['one of a sticky category', [person], task, false, true, [person, task]],
  ['a picked one', [tile, whole], whole, true, true, [tile]],
  ['one whose category takes none', [person], tile, false, undefined, [person]],
])('pressing %s', (_, picks, pressed, wasPicked, multiselect, left) =>
  expect(toggleFilterPick(picks, pressed, wasPicked, multiselect)).toEqual(left),
);
