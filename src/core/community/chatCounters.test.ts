/*
 * Checks the pacing of the chat counter loads with fake timers and a mocked request, in one
 * sequence whose steps build on the store and the runs left by those before.
 */
import { dashboardApi } from '@/core/api/dashboardApi';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { getChatRoomData } from './chatCounters';

/**
 * At 20 ids a request, 200 residents make 10 batches.
 */
const residents = Array.from({ length: 200 }, (_, index) => ({ id: String(index + 1) }));
const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);
const known = () => Object.keys(appStore.getState().chatRoom.residentChatRooms).length;
const look = (visibility: string) => appStore.dispatch(userActions.updateAppVisibilityState(visibility));

test('badges come at once at a start, later four requests a second: only for who looks, and the newest run', async () => {
  jest.useFakeTimers();
  let failing = false;
  const ask = jest
    .spyOn(dashboardApi, 'getChatRooms')
    .mockImplementation(async (ids) =>
      failing
        ? { ok: false, reason: 'unanswered', data: {} }
        : { ok: true, data: Object.fromEntries(ids.map((id) => [id, { id: `chat ${id}` }])) },
    );
  const asked = async (duration: number) => {
    ask.mockClear();
    await seconds(duration);
    return ask.mock.calls.length;
  };
  void getChatRoomData(residents);
  await seconds(0);
  // The store was empty, so the pace is 0 and all ten requests go out without a timer.
  expect(known()).toBe(200);

  void getChatRoomData(residents);
  expect(await asked(1)).toBe(4);
  void getChatRoomData(residents);
  expect(await asked(1)).toBe(4);
  look('background');
  expect(await asked(60)).toBe(0);
  look('active');
  failing = true;
  // The newest run had sent 4 of its 10 batches, so 6 remain; they fail here and are asked for
  // once more below.
  expect(await asked(2)).toBe(6);
  expect(known()).toBe(200);
  failing = false;
  expect(await asked(60)).toBe(6);
});
