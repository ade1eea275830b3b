import journeys from '../playwright.config';

/** One measurement at a time: they would slow each other down. */
export default {
  ...journeys,
  testDir: '.',
  testMatch: '*.bench.ts',
  workers: 1,
  fullyParallel: false,
  timeout: 180_000,
  // Its pictures of the page would be measured too.
  use: { ...journeys.use, trace: 'off' },
};
