/** In Node (tests) a timer of the app must not keep the process alive. */
export function unhold(timer: unknown) {
  if (timer !== null && typeof timer === 'object' && 'unref' in timer) (timer as { unref(): void }).unref();
}
