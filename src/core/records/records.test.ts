import { envConfig } from '@/core/config/envConfig';

import type { switchStateDoc } from './rooms';
import { staffToPick } from './staffToPick';
import { getModifiedState } from './tvBox';

it.each<[switchStateDoc | undefined, number | undefined]>([
  [undefined, undefined],
  [{ video_camera_connected: 1 }, 1],
  [{ video_camera_connected: 0, camera_info: { model: 'C1' } }, 1],
  [{ video_camera_connected: 0, camera_info: {} }, 0],
  [{ camera_info: null }, 0],
])('tells from %j whether the box has its camera', (doc, connected) =>
  expect(getModifiedState(doc)?.video_camera_connected).toBe(connected),
);

it.each([
  ['', ['ann@court.com', 'bob@operator.com']],
  ['operator.com', ['ann@court.com']],
])('offers staff in use, without those at "%s"', (domain, offered) => {
  const account = (email: string, has_signed_up = true) => ({
    access_levels: ['staff'],
    user_detail: { email },
    has_signed_up,
  });
  const setting = jest.replaceProperty(envConfig, 'excludedStaffEmailDomain', domain);
  const staff = staffToPick([account('ann@court.com'), account('bob@operator.com'), account('cleo@court.com', false)]);
  expect(staff.map(({ user_detail }) => user_detail.email)).toEqual(offered);
  setting.restore();
});
