import { expect, test } from './fixture';
import { press } from './press';
import { expectLive, signIn } from './signIn';

const phone = { width: 390, height: 844 };
const sideways = { width: 844, height: 390 };
const computer = { width: 1440, height: 900 };
const zoomed = { width: 720, height: 400 };
const short = ['Home', 'Assist', 'Reminders', 'WC', 'Events', 'Groups', 'Comms'];
const long = ['Home', 'Assist', 'Community Reminders', 'Wellness Checks', 'Events', 'Groups', 'Comms'];

test.use({ scenario: 'maple-court' });

for (const [who, email, viewport, tabs, text, hasTouch = false] of [
  ['an administrator on a phone', 'staff@example.com', phone, short, 'Ann Lee'],
  ['an administrator on a phone held sideways', 'staff@example.com', sideways, [], 'Ann Lee', true],
  ['an administrator on a computer', 'staff@example.com', computer, long, 'Ann Lee'],
  ['an administrator whose browser is zoomed', 'staff@example.com', zoomed, short, 'Ann Lee'],
  ['staff on a phone', 'tom@example.com', phone, short, 'Ann Lee'],
  ['the family of one resident', 'family@example.com', phone, [], 'Message'],
  ['the family of two residents', 'family2@example.com', phone, [], 'Grandma'],
] as const) {
  test.describe(who, () => {
    test.use({ viewport, hasTouch });
    test('has the header and the tabs that fit', async ({ page }) => {
      await signIn(page, email);
      await expect(page.getByText(text, { exact: true }).first()).toBeVisible();
      await expect(page.getByText('Maple Court')).toBeVisible();
      await expect(page.getByLabel('Menu', { exact: true })).toBeVisible();
      await expect(page.getByRole('tab')).toHaveText([...tabs]);
    });
  });
}

test('a note outlives calls for help and a look at another tab, until it is sent or thrown away', async ({
  page,
  standin: { control },
}) => {
  await signIn(page, 'tom@example.com');
  const tab = (name: string) => page.getByRole('navigation').getByRole('tab', { name }).click();
  await tab('Assist');
  await press(page, /^Mark as Resolved/);
  const note = page.getByPlaceholder('Short Description');
  const text = 'Irene is up again, and has had her tea.';
  await expectLive({ control });
  const typing = note.pressSequentially(text, { delay: 100 });
  for (const resident of ['Ann Lee', 'Henry Odell']) await control.askForHelp({ resident, tile: 'Housekeeping' });
  const notice = page.getByRole('status');
  await expect(notice.getByText('Ann Lee asks for help.')).toBeVisible();
  await expect(notice.getByText('Henry Odell asks for help.')).toBeVisible();
  await typing;

  await tab('Home');
  await expect(page.getByText('Ann Lee').last()).toBeVisible();
  await tab('Assist');
  await expect(note).toHaveValue(text);
  await tab('Assist');
  await press(page, 'Exit');
  await expect(page).toHaveURL(/assist$/);

  await press(page, /^Mark as Resolved/);
  await note.fill(text);
  await control.fail({ path: '/elder_care/facilities/close_assist_request', delay: 1000, times: 1 });
  await press(page, 'Resolve');
  await tab('Home');
  await press(page, 'Continue');
  await tab('Assist');
  await expect(page).toHaveURL(/assist$/);
});

test('a family without residents still has its menu', async ({ page, standin }) => {
  await standin.control.fail({ path: '/elder_care/users/resident_relatives/v2', status: 200, body: { data: [] } });
  await signIn(page, 'family@example.com');
  await expect(page).toHaveURL(/resident-db/);
  await page.getByLabel('Menu', { exact: true }).click();
  await expect(page.getByText('Log Out')).toBeVisible();
});

test('links open their screens above those that lead there; signed out they lead to the sign-in', async ({
  page,
  standin,
}) => {
  const { chat_room_id: chat } = await standin.control.say({ resident: 'Ann Lee', text: 'Good morning!' });
  const { chat_room_id: another } = await standin.control.say({ resident: 'Bob Hart', text: 'Hello!' });
  await page.goto('/org/1/res/201');
  await expect(page).toHaveURL(/auth/);
  await signIn(page, 'staff@example.com');
  await expect(page.getByText('Ann Lee')).toBeVisible();

  for (const [link, path, back] of [
    ['/community/1/resident/201', /org\/1\/res\/201$/, /resident-db/],
    [`/org/1/res/201/chat/${chat}`, new RegExp(`res/201/chat/${chat}`), /res\/201$/],
    [`/org/1/res/201/chat/${another}`, /res\/201$/, /resident-db/],
    ['/org/1/res/201?resident_id=202', /res\/201$/, /resident-db/],
    ['/org/1/assist/chat/9', /assist\/chat\/9/, /assist$/],
    ['/org/1/res/201/control', /res\/201$/, /resident-db/],
    ['/org/1/res/999', /resident-db/, undefined],
    ['/org/1/nowhere', /resident-db/, undefined],
  ] as const) {
    await test.step(link, async () => {
      await page.goto(link);
      await expect(page).toHaveURL(path);
      if (!back) return;
      await page.getByRole('button', { name: 'Back', exact: true }).click();
      await expect(page).toHaveURL(back);
    });
  }
});

test('who turns to another community sees nothing of the first, also after a reload', async ({ page }) => {
  await signIn(page, 'manager@example.com');
  await expect(page.getByText('Ann Lee')).toBeVisible();
  await page.getByLabel('Menu', { exact: true }).click();
  await page.getByText('Switch Community').click();
  await page.getByText('Birch Terrace').click();
  await expect(page.getByText('Nora Lindqvist')).toBeVisible();
  await expect(page.getByText('Ann Lee')).toHaveCount(0);
  await page.reload();
  await expect(page.getByText('Nora Lindqvist')).toBeVisible();

  await page.getByLabel('Menu', { exact: true }).click();
  await page.getByText('Log Out').click();
  await expect(page).toHaveURL(/auth/);
  await page.reload();
  await expect(page).toHaveURL(/auth/);
});

test('a relative is invited once to try what they may, and can read first what it is', async ({ page, standin }) => {
  const rule = { role: 'relative', permission: 'private_reminders' } as const;
  await standin.control.permit({ ...rule, allowed: false });
  for (const name of ['reminder', 'user_feedback']) await standin.control.nudge({ user: 'family2@example.com', name });
  await signIn(page, 'family2@example.com');
  await expect(page.getByText('How are you liking VelmoraTV?')).toBeVisible();
  await expect(page.getByText('Try setting up')).toHaveCount(0);
  await Promise.all([page.waitForResponse('**/update_nudge_modal_status'), page.keyboard.press('Escape')]);

  await standin.control.permit(rule);
  await page.reload();
  await expect(page.getByText('Try setting up a reminder for Grandma!')).toBeVisible();
  await page.getByText('Tell me more').click();
  await expect(page.getByText('What is a reminder?')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('What is a reminder?')).toHaveCount(0);
  await page.getByText('Set up a Reminder').click();
  await expect(page).toHaveURL(/reminders/);
  await page.goto('/');
  await expect(page.getByText('Uncle Henry')).toBeVisible();
  await expect(page.getByText('Try setting up')).toHaveCount(0);

  // This community has no check-ins.
  await standin.control.nudge({ user: 'family2@example.com', name: 'daily_checkin' });
  await page.reload();
  await page.getByText('Tell me more').click();
  await expect(page.getByText('Get notified when your loved one uses the TV every day.')).toBeVisible();
});
