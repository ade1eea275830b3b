import journeys from '../playwright.config';

/** Long trials that `npm test` leaves out. */
export default {
  ...journeys,
  testDir: '.',
  testMatch: '*.trial.ts',
  timeout: 1_800_000,
  workers: 1,
  retries: 0,
  use: { ...journeys.use, screenshot: 'off', trace: 'off' },
};
