// How many routes still show the placeholder instead of a screen: npm run check prints it.
// LIST=1 names them.
import { existsSync, readdirSync, readFileSync } from 'node:fs';

import { navigators, screenOf } from '../src/core/routes/navigators';

const wanted = new Set(
  Object.values(navigators)
    .flatMap((places) => places!.map(screenOf))
    .filter((route) => !navigators[route]),
);
const manifests = readdirSync('src')
  .map((area) => `src/${area}/area.ts`)
  .filter(existsSync);
const built = manifests.flatMap((file) => {
  const lists = [...readFileSync(file, 'utf8').matchAll(/screens:\s*\[([^\]]*)\]/g)].map(([, list]) => list).join();
  return [...lists.matchAll(/'(\w+)'/g)].map(([, route]) => route);
});
const missing = [...wanted].filter((route) => !built.includes(route));
console.log(`${missing.length} of ${wanted.size} screens still show the placeholder`);
if (process.env.LIST) console.log(missing.join('\n'));
