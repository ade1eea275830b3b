import { timeoutCallback } from './timing';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('passes the first answer on behind a null and then rests', () => {
  const callback = jest.fn();
  const answer = timeoutCallback(15_000, callback);
  answer({ success: true });
  answer({ success: false });
  jest.advanceTimersByTime(20_000);
  expect(callback.mock.calls).toEqual([[null, { success: true }]]);
});

it('reports a time-out and drops the late answer', () => {
  const callback = jest.fn();
  const answer = timeoutCallback(callback, { isolateFirstArgForTimeoutError: false });
  jest.advanceTimersByTime(20_000);
  answer('late');
  expect(callback.mock.calls).toEqual([[true, { success: false, msg: 'Network timeout error.' }]]);
});
