// What a browser loads before anyone can sign in. The build itself has a limit for the scripts and fonts.
import { test } from '../journeys/fixture';
import { report } from './measure';

const kinds = { scripts: /\.js$/, fonts: /\.woff2$/, pictures: /\.(png|jpg|svg)$/ };

test('first load', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Get Started').click();
  await page.getByRole('textbox').waitFor();
  await page.evaluate(() => document.fonts.ready);
  const files = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).map(({ name, encodedBodySize }) => ({
      name,
      kb: encodedBodySize / 1024,
    })),
  );
  for (const [kind, ending] of Object.entries(kinds)) {
    const size = files.reduce((sum, { name, kb }) => sum + (ending.test(name) ? kb : 0), 0);
    report(`${kind} before sign-in`, size, undefined, 'KB');
  }
});
