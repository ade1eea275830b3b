import type { Page } from '@playwright/test';

import { expect, test } from './fixture';
import { button } from './press';
import { expectLive, signIn } from './signIn';

const code = (page: Page) => page.getByLabel('Code, 6 characters').last();
const box = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });

interface Step {
  before?: (page: Page) => Promise<unknown>;
  act: (page: Page) => Promise<unknown>;
  /** The requests that fail, each on an attempt of its own, and what the user is told. */
  fails: Record<string, string>;
  /** What the user had typed or chosen. */
  kept?: (page: Page) => Promise<unknown>;
}

const typed = (label: string, value: string) => (page: Page) => expect(box(page, label)).toHaveValue(value);
const press = (name: string) => (page: Page) => button(page, name).click();
const see = (text: string) => (page: Page) => expect(page.getByText(text)).toBeVisible();
const enter = (characters: string) => (page: Page) => code(page).pressSequentially(characters);
const UNREACHED = 'We can’t reach VelmoraTV';

const FAILED = 'This request was told to fail.';

const steps: Step[] = [
  {
    before: (page) => box(page, 'Email').fill('nina@example.com'),
    act: press('Continue'),
    fails: { '/users/send_otp_to_signin': UNREACHED },
    kept: typed('Email', 'nina@example.com'),
  },
  {
    before: press('Direct Subscription'),
    act: enter('ann101'),
    fails: { '/elder_care/residents/from_connect_code': FAILED },
  },
  { act: press('Connect'), fails: { '/users/create_and_link_relative': FAILED } },
  {
    before: see('We sent a one-time code to nina@example.com'),
    act: enter('246810'),
    fails: { '/clients/signin_using_otp': 'Error connecting to the servers' },
  },
  {
    async before(page) {
      await box(page, 'First Name').fill('Nina');
      await button(page, 'Continue').click();
      await button(page, 'Add a picture later').click();
      await box(page, 'Mobile Number').fill('(202) 555-0188');
    },
    act: press('Verify mobile number'),
    fails: {
      '/users/update_details': 'Unable to update profile.',
      '/users/send_otp_for_mobile_verification': UNREACHED,
    },
    kept: typed('Mobile Number', '2025550188'),
  },
  {
    before: see('We sent a one-time code to 202-555-0188'),
    act: enter('246810'),
    fails: { '/users/verify_mobile_number_using_otp': UNREACHED },
  },
  {
    async before(page) {
      await button(page, 'Continue').click();
      await page.getByRole('radio', { name: 'Grandparents' }).click();
    },
    act: press('Continue'),
    fails: { '/elder_care/residents/relatives/update_relation_family': FAILED },
    kept: (page) => expect(page.getByRole('radio', { name: 'Grandparents' })).toBeChecked(),
  },
  {
    before: (page) => box(page, 'Nickname').fill('Nana'),
    act: press('Continue'),
    fails: { '/elder_care/residents/relatives/update_nick_name': 'Error updating the details.' },
    kept: typed('Nickname', 'Nana'),
  },
];

test('a new user comes from an invite code to the resident, though every step fails once', async ({
  page,
  standin,
}) => {
  await page.goto('/');
  await button(page, 'Get Started').click();
  for (const { before, act, fails, kept } of steps) {
    await before?.(page);
    for (const [path, told] of Object.entries(fails)) {
      await standin.control.fail({ path, status: 503, times: 1 });
      await act(page);
      await expect(page.getByText(told).last(), path).toBeVisible();
      const ok = button(page, 'OK');
      if (await ok.isVisible()) await ok.click();
      await kept?.(page);
      // An invite code stays in its cells.
      if (await code(page).isVisible()) await code(page).fill('');
    }
    await act(page);
  }
  await see('Your Profile is Complete')(page);
  await button(page, 'Continue').click();
  await expect(page.getByText('Nana')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Message' })).toBeVisible();
  // The browser still has the questions in its history.
  await page.goBack();
  await expect(page).toHaveURL(/\/res\//);
  await expect(page.getByRole('button', { name: 'Message' })).toBeVisible();
});

test('the install guide ends by itself when the TV box is ready', async ({ page, standin }) => {
  await standin.control.box({ id: '501', install: { step: '/verdict', installation_type: 'virtual' } });
  await signIn(page, 'new@example.com');
  await button(page, 'Next').click();
  await button(page, 'Next').click();
  await expect(page.getByText('Connect your source devices')).toBeVisible();
  await expectLive(standin);
  await standin.control.box({ id: '501', install: null });
  await expect(page.getByText('Good job installing VelmoraTV!')).toBeVisible();
});
