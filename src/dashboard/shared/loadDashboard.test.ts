import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/time/wait';
import { localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { fetchResRooms } from './loadDashboard';

const standin = localService('maple-court');
const { dispatch, getState } = appStore;
const badges = () => Object.keys(getState().chatRoom.residentChatRooms).length;

test('the badges of a hidden page come too, though the next load fails; those of a community that was left don’t', async () => {
  jest.spyOn(globalThis, 'requestAnimationFrame').mockReturnValue(0);
  await signIn('manager@example.com');
  await fetchResRooms();
  dispatch(userActions.setSelectedCommunityId('2'));
  await wait(1500);
  expect(badges()).toBe(0);

  await fetchResRooms();
  await standin.control.fail({ path: '/elder_care/residents', status: 500 });
  await fetchResRooms();
  expect(badges()).toBe(0);
  await until(() => badges() > 0);
});
