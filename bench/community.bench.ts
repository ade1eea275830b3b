// The administration of a community of 2,000 residents with 500 family contacts, in a real browser.
import { test } from '../journeys/fixture';
import { signIn } from '../journeys/signIn';
import { report, timeToAnswer } from './measure';

test.use({ scenario: 'big-court' });

const contactIsGone = (name: string) => !document.querySelector(`[aria-label^="${name}"]`);
const listIs = (open: boolean) => Boolean(document.querySelector('[role="radio"]')) === open;

test('community', async ({ page }) => {
  await signIn(page, 'staff@example.com');
  await page.getByTestId('mobileAccountSettingBtn').click();
  await page.getByText('Community Settings').click();
  await page.getByText('Community Accounts').click();
  await page.getByText('Contacts', { exact: true }).click();
  const search = page.getByPlaceholder('Search').last();
  await page.getByText('Emily Lee').waitFor();
  report(
    'from a typed address to its one contact',
    await timeToAnswer(page, () => search.fill('relative960@'), contactIsGone, 'Emily Lee'),
    50,
  );

  await page.getByText('Invite Contact').click();
  const choice = page.getByRole('combobox');
  await choice.waitFor();
  report('from a press to the list of all residents', await timeToAnswer(page, () => choice.click(), listIs, true), 50);
  const resident = page.getByRole('radio').nth(3);
  const name = (await resident.textContent())!;
  report('from a press to the chosen resident', await timeToAnswer(page, () => resident.click(), listIs, false), 50);
  await page.getByText('Next', { exact: true }).click();
  await page.getByText(`connect with ${name}`).waitFor();
});
