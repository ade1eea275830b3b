// Choosing members of a group among 2,000 residents, in a real browser.
import { test } from '../journeys/fixture';
import { signIn } from '../journeys/signIn';
import { report, timeToAnswer } from './measure';

const AIM = 50;
test.use({ scenario: 'big-court' });

const firstIs = (name: string) =>
  Boolean(document.querySelector('[role="checkbox"]')?.getAttribute('aria-label')?.startsWith(name));
const allAre = (name: string) => {
  const rows = [...document.querySelectorAll('[role="checkbox"]')];
  return rows.length > 0 && rows.every((row) => row.getAttribute('aria-label')!.startsWith(name));
};
const marksAre = (marked: string) =>
  document.querySelector('[role="checkbox"]')?.getAttribute('aria-checked') === marked;

test('groups', async ({ page }) => {
  await signIn(page, 'staff@example.com');
  await page.getByText('Ann Lee').first().waitFor();
  await page.getByText('Groups', { exact: true }).click();
  await page.getByRole('button', { name: 'Create Public Group' }).click();
  const select = page.getByText('Select', { exact: true });
  await select.waitFor();
  report('from a press to the residents', await timeToAnswer(page, () => select.click(), firstIs, 'Ann Lee'), AIM);

  const all = page.getByText('Select All');
  await all.waitFor();
  report('from a press to all of them marked', await timeToAnswer(page, () => all.click(), marksAre, 'true'), AIM);
  await page.getByRole('combobox').click();
  const byName = page.getByRole('radio', { name: 'Name' });
  await byName.waitFor();
  report('from a press to another order', await timeToAnswer(page, () => byName.click(), firstIs, 'Ada Adams'), AIM);
  const search = page.getByPlaceholder('Search').last();
  report('from a typed name to who has it', await timeToAnswer(page, () => search.fill('olive'), allAre, 'Olive'), AIM);
});
