// The journeys, in a real browser on the web build: npm run journeys [-- playwright's own options]
import { playwright } from './playwright.mjs';

await playwright(...process.argv.slice(2));
