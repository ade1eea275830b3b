/*
 * Checks the two timers of a session on a faked clock: how often screenshots are asked for, and
 * when an unused session asks and ends. No time really passes, so the steps can be exact to the
 * millisecond.
 */
import { watchInactivity } from './inactivity';
import { followScreenshots } from './screenshots';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('screenshots are asked for one after the other, whoever else watches, and again after a silence', () => {
  const ask = jest.fn();
  const pictures = followScreenshots(ask);
  expect(ask).toHaveBeenCalledTimes(1);
  // Others on the same channel make a picture arrive every 50 milliseconds.
  for (let passed = 0; passed < 10_000; passed += 50) {
    jest.advanceTimersByTime(50);
    pictures.arrived();
  }
  // One request at the start and then one each 500 milliseconds: 10,000 / 500 + 1 = 21, though 200
  // pictures arrived.
  expect(ask.mock.calls.length).toBeLessThanOrEqual(21);
  // Lets the request that still waits go out, so that only the watchdog is left to ask.
  jest.advanceTimersByTime(500);
  ask.mockClear();
  jest.advanceTimersByTime(11_000);
  expect(ask).toHaveBeenCalledTimes(1);
  pictures.stop();
  jest.advanceTimersByTime(60_000);
  expect(ask).toHaveBeenCalledTimes(1);
});

test('a session that nobody uses asks for half a minute and ends once', () => {
  const [ask, end] = [jest.fn(), jest.fn()];
  const { moved, returned, stop } = watchInactivity(5000, { ask, end });
  moved();
  jest.advanceTimersByTime(4000);
  moved();
  jest.advanceTimersByTime(4999);
  expect(ask).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(ask).toHaveBeenLastCalledWith(30);
  jest.advanceTimersByTime(30_000);
  // Zero stands for a second of its own; the end comes with the 31st tick.
  expect(ask).toHaveBeenLastCalledWith(0);
  expect(end).not.toHaveBeenCalled();
  jest.advanceTimersByTime(60_000);
  expect(end).toHaveBeenCalledTimes(1);

  moved();
  // Exactly the patience isn't too long yet, so the last call is still the one without a number
  // that took the question away.
  returned(5000);
  expect(ask).toHaveBeenLastCalledWith();
  returned(5001);
  expect(ask).toHaveBeenLastCalledWith(30);
  stop();
  jest.advanceTimersByTime(60_000);
  expect(end).toHaveBeenCalledTimes(1);
});
