/**
 * Runs one at a time. What is asked for meanwhile follows once, with the newest value: no save overtakes another, and a
 * burst of changes loads a list no more than twice.
 */
export function inTurn<Given = void>(run: (given: Given) => Promise<unknown>) {
  let next: { given: Given } | undefined;
  let running: Promise<void> | undefined;
  const work = async () => {
    try {
      while (next) {
        const { given } = next;
        next = undefined;
        await run(given);
      }
    } finally {
      running = undefined;
    }
  };
  return (given: Given): Promise<void> => {
    next = { given };
    return (running ??= work());
  };
}
