import type { SwitchSetup } from '@/core/records/rooms';

import { unfinishedSetup } from './switchInstall';

const box = (configured_state: SwitchSetup['configured_state'], current_state: string) =>
  ({ configured_state, current_state, switch_id: '1', resident_id: '2', inst_id: '3' }) as SwitchSetup;

test.each([
  [[], undefined, false],
  [[box('1', '6')], '3', true],
  [[box('0', '4')], undefined, false],
  [[box('1', '6'), box('2', '0')], '3', false],
])('the set-ups %j', (setups, installation, inProgress) => {
  const found = unfinishedSetup(setups);
  expect([found.candidate?.inst_id, found.inProgress]).toEqual([installation, inProgress]);
});
