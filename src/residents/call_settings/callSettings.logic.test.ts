import { type CallLists, callTicks, listsOf } from '@/community/shared/callLists.logic';
import { editsOf } from '@/core/forms/editsOf';
import type { Ticks } from '@/core/forms/lists';

import { callRow, reasonOf, toggleCall, withFamily } from './callSettings.logic';

const from = (role: string) => ({ name: role, value: [`FROM_${role}`] });
const to = (role: string) => ({ name: role, value: [`TO_${role}`], depends: `FROM_${role}` });
const auto = (role: string) => ({ name: role, value: [role] });
const all: CallLists = {
  options: ['ADMIN', 'STAFF', 'FAMILY', 'RESIDENT'].flatMap((role) => [`FROM_${role}`, `TO_${role}`]),
  autoConnect: ['ADMIN', 'STAFF', 'FAMILY'],
};
const lists = (options: string[], autoConnect: string[] = []) => ({ options, autoConnect });

test.each([
  ['resident-prefs', from('STAFF'), false, lists(['FROM_STAFF']), all, { on: true, disabled: false, info: false }],
  ['resident-prefs', to('STAFF'), false, lists([]), all, { on: false, disabled: false, info: true }],
  ['resident-prefs', from('STAFF'), false, all, lists([]), { on: false, disabled: true, info: true }],
  ['facility-prefs', from('STAFF'), false, all, lists([]), { on: false, disabled: true, info: false }],
  ['resident-prefs', to('RESIDENT'), false, lists([]), all, { on: false, disabled: false, info: false }],
  ['resident-prefs', auto('STAFF'), true, lists([], ['STAFF']), all, { on: false, disabled: false, info: true }],
  ['resident-prefs', auto('STAFF'), true, lists(['FROM_STAFF'], ['STAFF']), all, { on: true, info: false }],
] as const)('%s shows %p: %#', (level, item, isAuto, chosen, allowed, row) => {
  const own = { options: [...chosen.options], autoConnect: [...chosen.autoConnect] };
  expect(callRow(item, isAuto, level, own, allowed as CallLists)).toMatchObject(row);
});

test('what depends on incoming calls goes with them', () => {
  expect(toggleCall(from('STAFF'), false, false, 'resident-prefs', all)).toEqual({
    options: all.options.filter((option) => !option.endsWith('STAFF')),
    autoConnect: ['ADMIN', 'FAMILY'],
  });
  expect(toggleCall(to('STAFF'), false, true, 'resident-prefs', lists([]))).toBeUndefined();
  expect(toggleCall(auto('FAMILY'), true, true, 'resident-prefs', lists([]))).toBeUndefined();
  expect(toggleCall(auto('FAMILY'), true, true, 'resident-prefs', lists(['FROM_FAMILY']))?.autoConnect).toEqual([
    'FAMILY',
  ]);
});

test('calls that a resident takes again have to be answered', () => {
  const before = lists([], ['ADMIN']);
  expect(toggleCall(from('ADMIN'), false, true, 'resident-prefs', before)?.autoConnect).toEqual([]);
  expect(toggleCall(from('ADMIN'), false, true, 'facility-prefs', before)?.autoConnect).toEqual(['ADMIN']);
  expect(withFamily([])).toEqual(['TO_FAMILY', 'FROM_FAMILY']);
});

test('a row says why it is off', () => {
  expect(reasonOf(from('STAFF'), 'resident-prefs', lists([]), lists([]))).toBe('community');
  expect(reasonOf(to('STAFF'), 'resident-prefs', lists([]), all)).toBe('incoming');
  expect(reasonOf(to('STAFF'), 'resident-prefs', all, { ...all, options: ['FROM_STAFF'] })).toBe('community');
});

test('a role whose AutoConnect a colleague has just forbidden keeps that when its other calls are changed', () => {
  const options = all.options.filter((option) => option !== 'TO_STAFF');
  const now = callTicks({ ...all, autoConnect: ['FAMILY'] });
  const { changesIn } = editsOf<Ticks>(callTicks(all), async () => ({ ok: true, data: now }));
  expect(listsOf({ ...now, ...changesIn(callTicks({ ...all, options })) })).toEqual({
    options,
    autoConnect: ['FAMILY'],
  });
});
