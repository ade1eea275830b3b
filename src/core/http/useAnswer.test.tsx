/*
 * Checks when `useAnswer` and `useAnswerOnce` ask by themselves, and which answer wins when
 * several overlap. The hooks run under the real `appStore`; the tests steer them by dispatching to
 * it and by moving fake timers. One `request` mock serves all tests and answers by the current
 * `status`. `asked` reads its calls and empties them, so an expectation sees only what came since
 * the last reading.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { appStore } from '@/core/store/appStore';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';

import type { ServerResponse } from './serverResponse';
import { useAnswer, useAnswerOnce } from './useAnswer';

const { dispatch, getState } = appStore;
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={appStore}>{children}</Provider>;
/**
 * The async variant also lets promises settle, so `later(0)` is enough for a first answer to
 * arrive.
 */
const later = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const look = (visibility: string) => act(async () => void dispatch(userActions.updateAppVisibilityState(visibility)));
/** Events were missed, and the app hears again. */
const hearAgain = () =>
  act(async () => {
    // The count must rise before it is copied to `syncApp`: an answer asked for at 3 is out of
    // date only once `syncApp` is 4.
    dispatch(socketActions.setHearings(getState().socket.hearings + 1));
    dispatch(userActions.setSyncApp(getState().socket.hearings));
  });

let status: number | undefined = 200;
/**
 * The data is the number of calls since the last clearing; an undefined `status` stands for no
 * answer at all.
 */
const request = jest.fn(async (_again: boolean): Promise<ServerResponse<number>> => {
  return status === 200
    ? { ok: true, data: request.mock.calls.length }
    : { ok: false, reason: status ? 'rejected' : 'unanswered', status, data: {} };
});
const asked = () => {
  const calls = request.mock.calls.map(([again]) => again);
  request.mockClear();
  return calls;
};

beforeEach(() => {
  jest.useFakeTimers();
  status = 200;
  request.mockClear();
});

test('an answer is asked for again when events were missed, once somebody looks; what a form begins with stays', async () => {
  const list = renderHook(() => useAnswer(request), { wrapper });
  await later(0);
  expect(asked()).toEqual([false]);
  await look('background');
  await hearAgain();
  // In the background, a reload only marks the answer as out of date.
  await act(() => list.result.current.reload() as Promise<void>);
  expect(asked()).toEqual([]);
  await look('active');
  // The missed events and the reload together lead to a single request.
  expect(asked()).toEqual([true]);
  await look('background');
  await look('active');
  expect(asked()).toEqual([]);
  // Both hooks share `request`, so the first must be gone before the next count.
  list.unmount();

  renderHook(() => useAnswerOnce(request), { wrapper });
  await later(0);
  await hearAgain();
  // Once the answer has come, its mark is `Infinity`, which no count of hearings exceeds.
  expect(asked()).toEqual([false]);
});

test.each([
  ['no answer came', undefined, [1, 1, 1, 1, 1]],
  ['the server is in trouble', 503, [1, 1, 1, 1, 1]],
  ['it was refused', 403, [0, 0, 0, 0, 0]],
])('%s: it is tried again after 5, 15, 30 and then every 60 seconds', async (_, given, tries) => {
  status = given;
  const { result, unmount } = renderHook(() => useAnswer(request), { wrapper });
  await later(0);
  asked();
  const counts: number[] = [];
  // Nothing may go out a second before a pause ends, and the last second then brings the try.
  // After a 403 `failures` stays 0, so no timer is set.
  for (const pause of [5, 15, 30, 60, 60]) {
    await later(pause - 1);
    expect(asked()).toEqual([]);
    await later(1);
    counts.push(asked().length);
  }
  expect(counts).toEqual(tries);
  expect(result.current).toMatchObject({ failed: true, loading: false, outdated: true });
  unmount();
});

test('what was just saved holds, also over an answer that was on its way', async () => {
  const { result } = renderHook(() => useAnswer(request), { wrapper });
  await later(0);
  let answer: (given: ServerResponse<number>) => void = () => {};
  // Holds this one answer back until the test gives it.
  request.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  await hearAgain();
  asked();
  // `update` makes the held request outdated and, because that was still under way, asks anew.
  act(() => result.current.update(() => 100));
  await act(async () => answer({ ok: true, data: 50 }));
  expect(asked()).toEqual([true]);
  // The 50 is dropped, as its run is no longer the newest.
  expect(result.current.data).not.toBe(50);
});
