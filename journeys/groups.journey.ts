import { expect, test } from './fixture';
import { expectLive, signIn } from './signIn';

test('a group from its first member to its end, and residents without a care setting', async ({ page, standin }) => {
  await standin.control.addGroup({ name: 'Assisted Living', care_setting: true });
  await signIn(page, 'staff@example.com');
  await expectLive(standin);
  await page.getByText('Groups', { exact: true }).click();
  await expect(page.getByText('This community has no public groups.')).toBeVisible();

  await page.getByRole('button', { name: 'Create Public Group' }).click();
  await expect(page.getByText('None selected')).toBeVisible();
  await page.getByText('Select', { exact: true }).click();
  await page.getByRole('checkbox', { name: /Ann Lee/ }).click();
  await page.getByRole('checkbox', { name: /Bob Hart/ }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByText('2 Residents')).toBeVisible();
  await page.getByLabel('Group Name').fill('Book Club');
  await page.getByRole('button', { name: 'Create Group' }).click();
  await expect(page.getByText('Group created successfully')).toBeVisible();
  await page.getByTestId('btn_OK').click();

  // What is written there is counted until it was read.
  const write = page.getByRole('button', { name: /^Message Group, Book Club/ });
  await expect(write).toHaveAccessibleName('Message Group, Book Club');
  await standin.control.sayToGroup({ resident: 'Ann Lee', group: 'Book Club', text: 'When do we meet?' });
  await expect(write).toHaveAccessibleName('Message Group, Book Club, 1');
  await write.click();
  await expect(page.getByText('When do we meet?')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(write).toHaveAccessibleName('Message Group, Book Club');

  await page.getByRole('tab', { name: 'Care Settings' }).click();
  const assign = async (name: string) => {
    await page.getByText('Assign', { exact: true }).click();
    await page.getByRole('combobox', { name: `Care Setting, ${name}` }).click();
    await page.getByRole('radio', { name: 'Assisted Living' }).click();
    await page.getByRole('button', { name: 'Save Changes' }).click();
  };
  await expect(page.getByText('2 residents have not been assigned a care setting.')).toBeVisible();
  await assign('Ann Lee');
  await expect(page.getByText('1 residents have not been assigned a care setting.')).toBeVisible();
  await standin.control.fail({ path: '/elder_care/groups/add_members', status: 500 });
  await assign('Bob Hart');
  await expect(page.getByText(/^Failed to Update Care Setting: /)).toBeVisible();
  await page.getByTestId('btn_OK').click();
  await expect(page.getByText('1 residents have not been assigned a care setting.')).toBeVisible();

  await page.getByRole('tab', { name: 'Public' }).click();
  await page.getByText('Edit', { exact: true }).click();
  await page.getByRole('button', { name: 'Delete Group' }).click();
  await expect(page.getByText('Are you sure you want to delete this group?')).toBeVisible();
  await standin.control.fail({ path: '/elder_care/groups/remove', lost: true, times: 1 });
  await page.getByRole('button', { name: 'Delete Group' }).last().click();
  await expect(page.getByText('Group removed successfully')).toBeVisible();
  await page.getByTestId('btn_OK').click();
  await expect(page.getByText('This community has no public groups.')).toBeVisible();
});

test('a chat ends when a colleague deletes its group', async ({ page, standin }) => {
  await standin.control.addGroup({ name: 'Book Club', chat: true, residents: ['Ann Lee'] });
  await signIn(page, 'staff@example.com');
  await expectLive(standin);
  await page.getByText('Groups', { exact: true }).click();
  await page.getByRole('button', { name: 'Message Group, Book Club' }).click();
  await expect(page.getByText('No messages to show.')).toBeVisible();
  await standin.control.deleteGroup({ group: 'Book Club' });
  await expect(page.getByText('This group no longer exists.')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText('This community has no public groups.')).toBeVisible();
});

test('the dashboard shows everybody again when a colleague deletes the group that it was filtered by', async ({
  page,
  standin,
}) => {
  await standin.control.addGroup({ name: 'Book Club', chat: true, residents: ['Ann Lee'] });
  await signIn(page, 'staff@example.com');
  const cards = page.getByTestId(/^card_/);
  await expect(cards).toHaveCount(3);
  await page.getByText('Filters').click();
  await page.getByText('Public Groups').click();
  await page.getByText('Book Club').click();
  await page.getByText('Apply Filter(s)').click();
  await expect(cards).toHaveText([/^101Ann Lee/]);
  await standin.control.deleteGroup({ group: 'Book Club' });
  await expect(cards).toHaveCount(3);
});

test('a resident, a group or a care setting without a name breaks no list', async ({ page, standin }) => {
  const nameless = { name: null, total_members: null };
  const groups = [
    { id: '901', chat: true, ...nameless },
    { id: '902', care_setting: true, ...nameless },
    { id: '903', care_setting: true, name: 'Memory Care' },
  ];
  const residents = [
    { id: '201', name: null },
    { id: '202', name: 'Bob Hart' },
  ];
  await standin.control.fail({ path: '/elder_care/groups/all', status: 200, body: { groups } });
  await standin.control.fail({ path: '/elder_care/residents', status: 200, body: { residents } });
  await signIn(page, 'staff@example.com');
  await page.getByText('Groups', { exact: true }).click();
  await expect(page.getByText('0 Resident')).toBeVisible();
  await page.getByRole('button', { name: 'Create Public Group' }).click();
  await page.getByText('Select', { exact: true }).click();
  await expect(page.getByRole('checkbox')).toHaveCount(2);
  await page.getByRole('textbox').fill('bob');
  await expect(page.getByRole('checkbox')).toHaveCount(1);

  await page.goto('/org/1/prefs/1/create-assist-tile');
  await page.getByRole('button', { name: 'Open Care Settings' }).click();
  await expect(page.getByText('Memory Care')).toBeVisible();
});

test.describe('in a large community', () => {
  test.use({ scenario: 'big-court' });

  test('the button that takes the members over is in sight, however many residents there are', async ({ page }) => {
    await signIn(page, 'staff@example.com');
    await page.getByText('Groups', { exact: true }).click();
    await page.getByRole('button', { name: 'Create Public Group' }).click();
    await page.getByText('Select', { exact: true }).click();
    const ann = page.getByRole('checkbox', { name: /Ann Lee/ });
    await ann.click();
    await expect(page.getByRole('button', { name: 'Done' })).toBeInViewport();

    // The key goes to nobody who has taken the place of a row that was scrolled away.
    await page.mouse.wheel(0, 3000);
    await expect(ann).toBeHidden();
    await page.keyboard.press('Space');
    await page.getByRole('button', { name: 'Done' }).click();
    await expect(page.getByText('1 Resident', { exact: true })).toBeVisible();
  });
});
