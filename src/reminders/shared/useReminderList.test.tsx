import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import type { ServerResponse } from '@/core/http/serverResponse';
import type { Reminder } from '@/core/records/reminders';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { useReminderList } from './useReminderList';

type Answer = ServerResponse<{ reminders: Reminder[] }>;

// The TV stands in Los Angeles, this phone in New York.
const NINE = '2026-03-04T09:00:00-08:00';
const TEN = '2026-03-04T10:00:00-08:00';
const at = (next_exec_time: string, fields?: Partial<Reminder>) => ({ id: 1, next_exec_time, ...fields });
const refused: Answer = { ok: false, reason: 'rejected', status: 500, data: {} };

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={appStore}>{children}</Provider>;
const see = (state: string) => appStore.dispatch(userActions.updateAppVisibilityState(state));
const lookAgain = async () => {
  await act(async () => see('background'));
  await act(async () => see('active'));
  await act(() => jest.advanceTimersByTimeAsync(0));
};

test.each<[string, Reminder[], Answer | undefined, string, number]>([
  ['nothing before the time', [at(NINE)], undefined, '2026-03-04T08:59:00-08:00', 1],
  ['once after it, although the answer still names it', [at(NINE)], undefined, '2026-03-04T09:01:00-08:00', 2],
  ['once for two that have passed', [at(NINE), at(TEN)], undefined, '2026-03-07T09:00:00-08:00', 2],
  [
    'nothing for one that is off or expired',
    [at(NINE, { disabled: true }), at(NINE, { expired: true })],
    undefined,
    TEN,
    1,
  ],
  ['once each time it is looked at, while that fails', [at(NINE)], refused, TEN, 4],
])('a list that is looked at three times loads %s', async (_, listed, later, now, loads) => {
  jest.useFakeTimers({ now: new Date('2026-03-04T08:00:00-08:00') });
  const request = jest.fn(async (): Promise<Answer> => ({ ok: true, data: { reminders: listed } }));
  renderHook(() => useReminderList({ request, listed, store: () => {}, isCurrent: () => true }), { wrapper });
  await act(async () => {});
  jest.setSystemTime(new Date(now));
  if (later) request.mockImplementation(async () => later);
  for (let look = 0; look < 3; look += 1) await lookAgain();
  expect(request).toHaveBeenCalledTimes(loads);
});

test('a list that stays open loads when a time passes, and once more if the server was late', async () => {
  jest.useFakeTimers({ now: new Date('2026-03-04T08:58:30-08:00') });
  const request = jest.fn(async (): Promise<Answer> => ({ ok: true, data: { reminders: [] } }));
  renderHook(() => useReminderList({ request, listed: [at(NINE)], store: () => {}, isCurrent: () => true }), {
    wrapper,
  });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(request).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(request).toHaveBeenCalledTimes(2);
  await act(() => jest.advanceTimersByTimeAsync(180_000));
  expect(request).toHaveBeenCalledTimes(3);
});
