import type { LinkedResident } from '@/core/records/residents';
import type { RootState } from '@/core/store/appStore';

import { canAutoConnectSelector } from './callRights';

test.each<[role: string, link: Partial<LinkedResident>, allowed: boolean]>([
  ['relative', {}, true],
  ['relative', { allow_video_call: false }, false],
  ['relative', { allow_video_call: false, usage_mode: 'SIMPLIFIED_PASSIVE' }, true],
  ['relative', { allow_auto_connect_bool: false, usage_mode: 'SIMPLIFIED_PASSIVE' }, false],
  ['staff', { allow_video_call: false }, true],
])('calls of a %s may connect without an answer, with %j: %s', (role, link, allowed) => {
  const mother = { id: '201', name: 'Ann', ...link };
  const state = {
    user: { profile: { role } },
    resident: { residents: [mother] },
    navigation: { resident: { residentObj: { id: '201' }, canAutoConnect: true } },
  };
  expect(canAutoConnectSelector(state as unknown as RootState)).toBe(allowed);
});
