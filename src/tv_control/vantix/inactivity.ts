const COUNTDOWN = 30;

/** Ends a session that nobody uses any more, after asking for half a minute. */
export function watchInactivity(patience: number, { ask, end }: { ask: (left?: number) => void; end: () => void }) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let left = COUNTDOWN;
  const stop = () => clearTimeout(timer);
  const count = () => {
    timer = setTimeout(() => {
      if (left < 1) {
        ask();
        end();
        return;
      }
      left -= 1;
      ask(left);
      count();
    }, 1000);
  };
  const question = () => {
    stop();
    left = COUNTDOWN;
    ask(left);
    count();
  };
  const begin = () => {
    stop();
    timer = setTimeout(question, patience);
  };
  return {
    /** Somebody is there; the first time it begins. */
    moved: begin,
    /** Timers rest while the phone does something else. */
    returned: (away: number) => away > patience && question(),
    stop,
  };
}
