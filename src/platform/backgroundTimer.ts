const running = new Set<ReturnType<typeof setTimeout>>();
let whenIdle: (() => void)[] = [];

function finish(timer: ReturnType<typeof setTimeout>) {
  running.delete(timer);
  if (running.size > 0) return;
  for (const done of whenIdle) done();
  whenIdle = [];
}

/** Timers that also fire while the app is in the background. Each gives back how to stop it. */
export const backgroundTimer = {
  after(milliseconds: number, work: () => void) {
    const timer = setTimeout(() => {
      work();
      finish(timer);
    }, milliseconds);
    running.add(timer);
    return () => {
      clearTimeout(timer);
      finish(timer);
    };
  },
  every(milliseconds: number, work: () => void) {
    const timer = setInterval(work, milliseconds);
    running.add(timer);
    return () => {
      clearInterval(timer);
      finish(timer);
    };
  },
};

/** A phone stops all timers of an app in the background once it has dealt with the push that woke it: so that waits for them. */
export const backgroundTimersDone = () =>
  new Promise<void>((resolve) => {
    if (running.size === 0) resolve();
    else whenIdle.push(resolve);
  });
