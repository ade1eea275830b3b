import type { Subscriber } from '@/core/records/subscriber';

import { type Kind, press } from './audience.logic';

const of =
  (subType: Kind) =>
  (id: string | number): Subscriber & { subType: Kind } => ({ id, name: `${subType} ${id}`, subType });
const [group, care, resident] = [of('group'), of('care_setting'), of('resident')];

// A broadcast goes to one group or care setting; a reminder to several of one kind.
it.each([
  ['broadcast', [], group('1'), ['group 1']],
  ['broadcast', [group('1')], group('2'), ['group 2']],
  ['broadcast', [group('1')], care('1'), ['care_setting 1']],
  ['broadcast', [care('1')], care(1), []],
  ['reminder', [group('1'), group('2')], group('3'), ['group 1', 'group 2', 'group 3']],
  ['reminder', [group('1'), group('2')], group(1), ['group 2']],
  ['reminder', [group('1'), resident('1')], resident('2'), ['resident 1', 'resident 2']],
])('%s to %j, pressed %j', (what, chosen, pressed, left) =>
  expect(press(chosen, pressed, what === 'broadcast').map(({ name }) => name)).toEqual(left),
);
