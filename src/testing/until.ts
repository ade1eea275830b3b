/** Waits for what happens by itself; a test that waits in vain says for what. */
export async function until(condition: () => boolean | Promise<boolean>) {
  const end = Date.now() + 20_000;
  while (!(await condition())) {
    if (Date.now() > end) throw new Error(`Never happened: ${condition}`);
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
}
