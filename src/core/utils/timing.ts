export const wait = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

const TIMED_OUT = { success: false, msg: 'Network timeout error.' };

type Callback = (...answer: unknown[]) => void;
interface Options {
  /** Puts a null before the answer, where a time-out has its `true`. */
  isolateFirstArgForTimeoutError?: boolean;
}

/** Wraps the callback of an acknowledgement: it is called once, with the answer or, when none comes in time, with the time-out. */
export function timeoutCallback(callback: Callback, options?: Options): Callback;
export function timeoutCallback(timeout: number, callback: Callback, options?: Options): Callback;
export function timeoutCallback(...given: [Callback, Options?] | [number, Callback, Options?]): Callback {
  const [timeout, callback, options] = typeof given[0] === 'number' ? (given as [number, Callback, Options?]) : [15_000, ...(given as [Callback, Options?])];
  const { isolateFirstArgForTimeoutError = true } = options ?? {};
  let finished = false;
  const finish: Callback = (...answer) => {
    if (finished) return;
    finished = true;
    clearTimeout(timer);
    callback(...answer);
  };
  const timer = setTimeout(() => finish(true, TIMED_OUT), timeout);
  return (...answer) => finish(...(isolateFirstArgForTimeoutError ? [null, ...answer] : answer));
}
