export const PATIENCE = 5000;

/** Waits for the work, but not longer than people do: what takes more time goes on by itself. */
export function atMost<Answer>(work: Promise<Answer>, patience = PATIENCE) {
  let timer: ReturnType<typeof setTimeout>;
  const enough = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, patience);
  });
  return Promise.race([work, enough]).finally(() => clearTimeout(timer));
}
