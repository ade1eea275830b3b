import { expect, test } from './fixture';
import { press } from './press';
import { expectLive, signIn } from './signIn';

test('staff see at a glance who lives where and how their TV boxes are, and narrow the list', async ({
  page,
  standin,
}) => {
  await signIn(page, 'staff@example.com');
  const cards = page.getByTestId(/^card_/);
  await expect(cards).toHaveText([
    /^101Ann LeeOpen Wellness CheckLiving Room/,
    /^102No Control Centers Installed/,
    /^Library/,
  ]);

  await page.getByLabel('Living Room: TV On').click();
  await expect(page.getByRole('dialog', { name: 'Ann Lee' })).toContainText('TV On');
  await expectLive(standin);
  await standin.control.box({ id: '501', battery: 15 });
  await expect(page.getByText('Remote Battery Low (15%)')).toBeVisible();
  await standin.control.box({ id: '501', online: false });
  await expect(page.getByText('Wifi Disconnected')).toBeVisible();
  await page.mouse.click(5, 400);
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.getByPlaceholder('Search').fill('zzz');
  await expect(page.getByText('No results found.')).toBeVisible();
  await page.getByLabel('Clear search').click();
  await expect(cards).toHaveCount(3);

  await page.getByText('Filters').click();
  await page.getByText('Apartment Type').click();
  await page.getByText('Community Spaces').click();
  await page.getByText('Apply Filter(s)').click();
  await expect(cards).toHaveText([/^Library/]);
  await page.getByText('Filters').click();
  await page.getByText('Clear Filter(s)').click();
  await expect(cards).toHaveCount(3);

  await standin.control.wellnessCheck({ resident: 'Ann Lee', open: false });
  await expect(page.getByText('Open wellness check')).toBeHidden();
  await page.getByText('Residents with no Apartments (1)').click();
  await page.getByText('Bob Hart').click();
  await expect(page.getByText('Bob Hart').last()).toBeVisible();
});

test.describe('in a large community', () => {
  test.use({ scenario: 'big-court' });

  test('the cards are there after a look elsewhere that began while they scrolled, and stay when others go', async ({
    page,
    standin,
  }) => {
    await signIn(page, 'staff@example.com');
    const first = page.getByTestId(/^card_/).first();
    for (const name of ['Filters', 'TV and Console', 'TV On', 'Apply Filter(s)'])
      await page
        .getByText(name, { exact: name === 'TV On' })
        .last()
        .click();
    await expect(page.getByText('1003')).toBeHidden();
    await expect(first).toBeVisible();
    const elsewhere = await page.getByRole('tab', { name: 'Assist' }).elementHandle();
    await first.evaluate((card, tab) => {
      for (let one: Element | null = card; one; one = one.parentElement) one.scrollTop = 50_000;
      (tab as HTMLElement).click();
    }, elsewhere);
    await expect(page.getByText('No assist requests')).toBeVisible();
    await page.getByRole('tab', { name: 'Home' }).click();
    const inTheMiddle = () =>
      page.evaluate(() => document.elementFromPoint(195, 400)?.closest('[data-testid^="card_"]')?.textContent);
    await expect.poll(inTheMiddle).toMatch(/^\d{4}/);

    const seen = await inTheMiddle();
    const height = () =>
      page.evaluate(() => Math.max(...[...document.querySelectorAll('*')].map(({ scrollHeight }) => scrollHeight)));
    const before = await height();
    await standin.control.box({ id: '504', power: 'off' });
    await expect.poll(height).toBeLessThan(before);
    expect(await inTheMiddle()).toBe(seen);
  });

  test('a search begins at the top of a list that was scrolled', async ({ page }) => {
    await signIn(page, 'staff@example.com');
    await page
      .getByTestId(/^card_/)
      .first()
      .click();
    await press(page, 'Preferences and Settings');
    // The resident's home has an "Edit", too.
    await expect(page.getByRole('heading', { name: 'Preferences and Settings' })).toBeVisible();
    for (const name of ['Edit', 'Change']) await press(page, name);
    const first = page.getByText('101 - Current Apt.');
    await first.hover();
    await page.mouse.wheel(0, 9000);
    await expect(first).toBeHidden();
    await page.getByPlaceholder('Search').last().fill('1');
    await expect(first).toBeInViewport();
  });
});
