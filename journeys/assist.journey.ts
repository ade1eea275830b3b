import type { Page } from '@playwright/test';

import { expect, test } from './fixture';
import { press } from './press';
import { expectLive, signIn } from './signIn';

const tabs = (page: Page) => page.getByRole('tab', { name: /\(\d+\)/ });

test('a call for help is taken, written about and resolved, and every board follows', async ({
  page,
  browser,
  standin: { control, url },
}) => {
  test.slow();
  const colleague = await (await browser.newContext({ baseURL: url })).newPage();
  await control.addAssistTile({ name: 'Maintenance', tasks: ['Leaky Faucet'], manager: 'staff@example.com' });
  for (const one of [page, colleague]) {
    await signIn(one, 'staff@example.com');
    await one.getByRole('tab', { name: 'Assist' }).click();
    await expect(one.getByText('No assist requests')).toBeVisible();
  }
  await expectLive({ control }, 2);

  const tv = await page.context().newPage();
  await tv.goto('/tv');
  await tv.getByPlaceholder('What do you need from Maintenance?').fill('Sink drips');
  await press(tv, 'Leaky Faucet');
  await expect(tv.getByText('Thank you! Someone will be with you soon.')).toBeVisible();
  await page.bringToFront();
  for (const one of [page, colleague])
    await expect(tabs(one)).toHaveText(['Mine (0)', 'Unassigned (1)', 'Assigned (0)']);

  await tabs(page).nth(1).click();
  await expect(page.getByText('1 unassigned request in your categories.')).toBeVisible();
  await press(page, 'Assign to Self, Ann Lee, Maintenance');
  await press(page, 'Continue');
  for (const one of [page, colleague])
    await expect(tabs(one)).toHaveText(['Mine (1)', 'Unassigned (0)', 'Assigned (1)']);

  await tabs(page).first().click();
  await page.getByRole('button', { name: /^Message/ }).click();
  await expect(page.getByText('Request Assigned')).toBeVisible();
  await press(page, 'Note');
  await page.getByPlaceholder('Add Note').fill('New washer needed.');
  await control.fail({ path: 'speak_chat', status: 400, body: { msg: 'Please wait a moment.' }, times: 1 });
  await press(page, 'Add Note');
  await expect(page.getByText('Please wait a moment.')).toBeVisible();
  await press(page, 'OK');
  await press(page, 'Add Note');
  await expect(page.getByText('You successfully added a note.')).toBeVisible();
  await press(page, 'Continue');
  await press(page, 'View Details');
  await expect(page.getByText('New washer needed.')).toBeVisible();
  for (const screen of ['Written by', 'Request Assigned']) {
    await expect(page.getByText(screen)).toBeVisible();
    await page.getByRole('button', { name: 'Back', exact: true }).first().click();
  }

  const field = colleague.getByPlaceholder('Type your message...');
  await tabs(colleague).first().click();
  await colleague.getByRole('button', { name: /^Message/ }).click();
  await field.fill('I am on my');

  await press(page, /^Mark as Resolved/);
  await page.getByPlaceholder('Short Description').fill('New washer.');
  await control.fail({ path: '/elder_care/facilities/close_assist_request', delay: 1000, times: 1 });
  await press(page, 'Resolve');
  await page.goBack();
  await page.getByRole('button', { name: /^Message/ }).click();
  await press(page, 'Continue');
  await expect(page).toHaveURL(/assist\/chat/);
  await page.goBack();
  await expect(colleague.getByText('Request Resolved')).toBeVisible();
  await expect(field).toHaveCount(0);
  await colleague.goBack();
  for (const one of [page, colleague])
    await expect(tabs(one)).toHaveText(['Mine (0)', 'Unassigned (0)', 'Assigned (0)']);
  await press(page, 'Menu');
  await page.getByText('View Resolved Requests').click();
  await press(page, /^View History/);
  await expect(page.getByText('Request Resolved')).toBeVisible();
  await expect(page.getByPlaceholder('Type your message...')).toHaveCount(0);
});

test('two colleagues close one request at once: the other one still counts, until it is closed too', async ({
  page,
  browser,
  standin: { control, url },
}) => {
  const colleague = await (await browser.newContext({ baseURL: url })).newPage();
  const both = [page, colleague];
  await control.addAssistTile({ name: 'Maintenance' });
  for (const message of ['Sink drips', 'Lamp is dark']) {
    const { id } = await control.askForHelp({ resident: 'Ann Lee', tile: 'Maintenance', message });
    await control.takeRequest({ id, by: 'staff@example.com' });
  }
  for (const one of both) {
    await signIn(one, 'staff@example.com');
    await expect(one.getByTestId('assistReq')).toBeVisible();
    await one.getByRole('tab', { name: 'Assist' }).click();
    await expect(tabs(one).first()).toHaveText('Mine (2)');
  }
  await expectLive({ control }, 2);
  for (const one of both) {
    await one.getByRole('button', { name: 'Mark as Resolved' }).first().click();
    await one.getByPlaceholder('Short Description').fill('Done.');
  }
  await Promise.all(both.map((one) => press(one, 'Resolve')));
  for (const one of both) {
    await press(one, 'Continue');
    await expect(tabs(one).first()).toHaveText('Mine (1)');
  }

  await colleague.getByRole('button', { name: /^Assign,/ }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByTestId('card_201').getByText('Ann Lee').click();
  await press(page, '1 Assist Requests');
  await press(page, 'Mark as Resolved, Maintenance');
  await page.getByPlaceholder('Short Description').fill('New bulb.');
  await press(page, 'Resolve');
  await press(page, 'Continue');
  await expect(page.getByText('Resolved Requests (2)')).toBeVisible();

  await press(colleague, 'Unassign');
  await expect(colleague.getByText('This Assist Request has already been resolved.')).toBeVisible();
  await press(colleague, 'Close');
  await colleague.getByRole('tab', { name: 'Home' }).click();
  await expect(colleague.getByText('Ann Lee')).toBeVisible();
  await expect(colleague.getByTestId('assistReq')).toHaveCount(0);
});

test('a call for help shows above the others, and though the board emptied while another tab was open', async ({
  page,
  standin: { control },
}) => {
  for (const name of ['Nurse', 'Maintenance']) await control.addAssistTile({ name });
  // Cards with a text of two lines: their height shows the fault, others may not.
  const message = 'The tap drips, and the floor is wet already.';
  const call = (tile = 'Maintenance') => control.askForHelp({ resident: 'Ann Lee', tile, message });
  const calls = [await call(), await call(), await call()];
  await signIn(page, 'staff@example.com');
  await page.getByRole('tab', { name: 'Assist' }).click();
  await tabs(page).nth(1).click();
  const card = page.getByRole('button', { name: /^Assign to Self/ });
  await expect(card).toHaveCount(3);
  await expectLive({ control });
  // Who aims at the first card as the new one takes its place is asked. On a busy machine the press may come late.
  await card.first().hover();
  await page.evaluate(() => {
    const now = performance.now();
    performance.now = () => now;
  });
  const [added] = await Promise.all([call('Nurse'), page.waitForSelector('text=Nurse (1)')]);
  calls.push(added);
  await page.mouse.down();
  await page.mouse.up();
  await expect(page.getByRole('dialog')).toContainText('Ann Lee, Nurse');
  await page.evaluate(() => delete (performance as Partial<Performance>).now);
  await press(page, 'Cancel');
  await expect(tabs(page).nth(1)).toHaveText('Unassigned (4)');
  await expect(page.getByText('Nurse (1)')).toBeInViewport();

  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(card.first()).toBeHidden();
  for (const { id } of calls) await control.moveRequest({ id, closed: true });
  await expect(page.getByTestId('assistReq')).toHaveCount(0);
  await page.getByRole('tab', { name: 'Assist' }).click();
  await expect(page.getByText('No assist requests')).toBeVisible();
  await call();
  await expect(card).toBeVisible();
});

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 820, height: 1180 } });

  test('resolved requests show whichever filter is set, and after Back from one that was pressed while they scrolled', async ({
    page,
    standin: { control },
  }) => {
    for (const name of ['Maintenance', 'Nurse']) await control.addAssistTile({ name });
    for (const tile of ['Maintenance', ...Array<string>(15).fill('Nurse')]) {
      const { id } = await control.askForHelp({ resident: 'Ann Lee', tile, message: 'Please come.' });
      await control.moveRequest({ id, closed: true });
    }
    await signIn(page, 'staff@example.com');
    await page.getByRole('tab', { name: 'Assist' }).click();
    await press(page, 'Menu');
    await page.getByText('View Resolved Requests').click();
    const oldest = page.getByRole('button', { name: /^View History.*Maintenance/ });
    const others = page.getByRole('button', { name: /^View History.*Nurse/ });
    await expect(others.first()).toBeVisible();

    await press(page, 'Filters');
    await press(page, /^Categories/);
    await page.getByRole('checkbox', { name: 'Maintenance' }).first().click();
    await press(page, 'Apply Filter(s)');
    await expect(oldest).toBeVisible();
    await expect(others).toHaveCount(0);
    await press(page, 'Filters');
    await press(page, 'Clear Filter(s)');
    await expect(others.first()).toBeVisible();

    // The press comes before the list has told anyone that it moved.
    await others.first().evaluate((card: HTMLElement) => {
      for (let one: HTMLElement | null = card; one; one = one.parentElement) one.scrollTop = 10_000;
      card.click();
    });
    await expect(page).toHaveURL(/assist\/chat/);
    await expect(oldest).toBeHidden();
    await page.goBack();
    await expect(oldest).toBeInViewport();
  });
});

test.describe('on a busy shift', () => {
  test.use({ scenario: 'maple-court' });

  test('of three calls for help at once none is overlooked, and who resolves one late hears of it', async ({
    page,
    browser,
    standin: { control, url },
  }) => {
    const tom = await (await browser.newContext({ baseURL: url })).newPage();
    await control.addAssistTile({ name: 'Nurse', tasks: ['Pain'], manager: 'tom@example.com' });
    const residents = ['Henry Odell', 'Walter Finch', 'Rosa Marin'];
    const callAll = async () => {
      for (const resident of residents) await control.askForHelp({ resident, tile: 'Nurse', task: 'Pain' });
    };
    for (const [one, address] of [
      [page, 'staff@example.com'],
      [tom, 'tom@example.com'],
    ] as const) {
      await signIn(one, address);
      await one.getByRole('tab', { name: 'Assist' }).click();
      await expect(tabs(one).nth(1)).toHaveText('Unassigned (1)');
    }
    await expectLive({ control }, 2);

    await press(tom, /^Message, .*Rosa Marin/);
    await press(tom, 'Note');
    const note = tom.getByPlaceholder('Add Note');
    await note.pressSequentially('Fresh towels ');
    await Promise.all([callAll(), note.pressSequentially('are there.', { delay: 100 })]);
    for (const resident of residents) await expect(tom.getByText(`${resident} asks for help. Pain`)).toBeVisible();
    await expect(note).toHaveValue('Fresh towels are there.');
    await press(tom, 'Add Note');
    await press(tom, 'Continue');
    const payload = { facility_id: '1' };
    await tom.goto(`/?push=${JSON.stringify({ type: 'NEW_ASSIST_REQUEST', payload })}`);
    await expect(tabs(tom).nth(1)).toHaveAttribute('aria-selected', 'true');
    for (const one of [page, tom]) {
      await expect(tabs(one).nth(1)).toHaveText('Unassigned (4)');
      await tabs(one).nth(1).click();
      await expect(one.getByText('Nurse (3)')).toBeVisible();
      await expect(one.getByText('Pain', { exact: true })).toHaveCount(3);
    }

    await press(page, 'Assign to Self, Henry Odell, Nurse');
    await press(page, 'Continue');
    await tabs(page).first().click();
    await press(page, 'Mark as Resolved, Henry Odell, Nurse');
    await page.getByPlaceholder('Short Description').fill('He has his pills.');
    await tabs(tom).nth(2).click();
    await press(tom, 'Mark as Resolved, Henry Odell, Nurse');
    await tom.getByPlaceholder('Short Description').fill('Called the doctor.');
    await press(tom, 'Resolve');
    await expect(tom.getByText('moved to Resolved Requests')).toBeVisible();
    await press(page, 'Resolve');
    await expect(page.getByText('Tom Alvarez had already resolved this Assist Request.')).toBeVisible();
    for (const one of [page, tom]) {
      await press(one, 'Continue');
      await expect(tabs(one)).toHaveText([/Mine/, 'Unassigned (3)', 'Assigned (1)']);
      await one.getByRole('tab', { name: 'Home' }).click();
      await expect(one.getByTestId('assistReq')).toHaveCount(2);
    }
  });
});
