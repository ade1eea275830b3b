import type { Page } from '@playwright/test';

import { expect, test } from './fixture';
import { press } from './press';
import { expectLive, signIn } from './signIn';

test('what changes elsewhere shows on the dashboard and on the home beside it', async ({
  page: dashboard,
  browser,
  standin: { control, url },
}) => {
  const home = await (await browser.newContext({ baseURL: url })).newPage();
  await signIn(dashboard, 'staff@example.com');
  await signIn(home, 'family@example.com');
  const cards = dashboard.getByTestId(/^card_/);
  await expect(cards).toHaveCount(3);
  await expect(home.getByText('2 Linked Accounts')).toBeVisible();
  await expect.poll(async () => (await control.sockets()).filter(({ rooms }) => rooms.length > 0)).toHaveLength(2);

  const tell = async (type: string, payload: Record<string, unknown> = {}) => {
    await control.emit({ type, payload });
    await control.emit({ type, payload, user: 'family@example.com' });
  };
  const eva = { resident_id: '900', name: 'Eva Stone' };
  const place = { room_id: '302', switch_id: '501' };

  await test.step('apartments and residents', async () => {
    await tell('ADD_ROOM', { id: '904', type: 'Resident', number: '104', residents: '' });
    await expect(cards).toHaveText([/^101/, /^102No/, /^104No/, /^Library/]);
    await tell('ADD_RESIDENT', { id: '900', name: 'Eva Stone', room_id: '904' });
    await expect(cards).toHaveText([/^101/, /^102No/, /^104Eva Stone/, /^Library/]);
    await tell('RESIDENT_UPDATED', { ...eva, room_id: '302', current_aptmt_id: '904', selected_aptmt_id: '302' });
    await expect(cards).toHaveText([/^101/, /^102Eva Stone/, /^104No/, /^Library/]);
    await tell('UPDATE_ROOM', { room_id: '904', number: '100' });
    await expect(cards).toHaveText([/^100No/, /^101/, /^102Eva Stone/, /^Library/]);
    await tell('REMOVE_APARTMENT', { apmt_id: '904' });
    await tell('RESIDENT_REMOVED', { ...eva, room_id: '302' });
    await expect(cards).toHaveText([/^101/, /^102No/, /^Library/]);
  });

  await test.step('calls and requests of the resident', async () => {
    await control.addAssistTile({ name: 'Maintenance' });
    await control.askForHelp({ resident: 'Ann Lee', tile: 'Maintenance' });
    await expect(cards.getByTestId('assistReq')).toBeVisible();
    const chat_room_info = { current_member_ids: ['User_1', '201_resident'] };
    await tell('VIDEOCALL_STATUS_CHANGE_ADMIN', { chat_room_info, video_call_status: 'ongoing', call_start_time: 1 });
    await expect(dashboard.getByLabel('Living Room: TV On, On a Call')).toBeVisible();
    await tell('VIDEOCALL_STATUS_CHANGE_ADMIN', {
      chat_room_info,
      video_call_status: 'completed',
      call_start_time: 1,
      call_end_time: 2,
    });
    await expect(dashboard.getByLabel('Living Room: TV On', { exact: true })).toBeVisible();

    const { chat_message_id } = await control.call({ resident: 'Ann Lee', to: 'family@example.com' });
    await expect(home.getByText('Incoming Video Call from Mom')).toBeVisible();
    await control.callStatus({ chat_message_id, status: 'cancelled' });
    await expect(home.getByText('1 Missed Call')).toBeVisible();
    await home.getByRole('button', { name: 'OK' }).click();
    await expect(home.getByTestId('videoCallBtn')).toHaveAccessibleName('Video Call');
  });

  await test.step('TV boxes', async () => {
    await control.box({ id: '501', state: { msp_status: 3 } });
    await expect(dashboard.getByLabel('Living Room: Smart Plug')).toBeVisible();
    await expect(home.getByText('Smart Plug Disconnected')).toBeVisible();
    await control.emit({ type: 'REMOVE_SWITCH_FROM_ROOM', payload: { ...place, room_id: '301' } });
    await expect(cards.first()).toContainText('No Control Centers Installed');
    await control.emit({ type: 'ADD_SWITCH_TO_ROOM', payload: place });
    // One that names no room of the apartment must not break the dashboard.
    await control.emit({ type: 'ADD_SWITCH_TO_SUB_ROOM', payload: place });
    await control.emit({
      type: 'ADD_SWITCH_TO_SUB_ROOM',
      payload: { ...place, facility_sub_room: { id: '950', name: 'Den' } },
    });
    await expect(dashboard.getByLabel('Den: Smart Plug')).toBeVisible();
  });

  await test.step('how the resident lives', async () => {
    await tell('USAGE_MODE_CHANGE', { resident_id: '201', usage_mode: 'PASSIVE' });
    await expect(home.getByTestId('msgBtn')).toBeHidden();
    const relatives = ['a', 'b', 'c'].map((uuid) => ({ uuid, user: {} }));
    await control.fail({ path: '/elder_care/residents/get_relatives', status: 200, body: { relatives } });
    await tell('CONTACT_UPDATED');
    await expect(home.getByText('3 Linked Accounts')).toBeVisible();
    await tell('CC_MIC_OFF', { resident_id: '201', switch_id: '501' });
    await expect(home.getByText('The Console’s microphone is off')).toBeVisible();
  });
});

async function moveAnnLee(staff: Page, apartment: string) {
  await staff
    .getByTestId(/^card_/)
    .filter({ hasText: apartment })
    .click();
  await press(staff, 'Edit');
  await staff.getByText('Select a resident').click();
  await staff.getByText('Ann Lee').last().click();
  await press(staff, 'Move Resident');
  await press(staff, 'Save Changes');
  await press(staff, 'Continue');
  await press(staff, 'Back');
}

test.describe('a relative finds the TV where the staff have moved the resident', () => {
  let staff: Page;
  test.beforeEach(async ({ page: home, browser, standin }) => {
    staff = await (await browser.newContext({ baseURL: standin.url })).newPage();
    await signIn(staff, 'staff@example.com');
    await signIn(home, 'family@example.com');
    await expectLive(standin, 2);
    await expect(home.getByTestId('501_controlTvBtn')).toBeVisible();
    // Nobody tells relatives.
    await moveAnnLee(staff, '102');
  });

  test('after a press, or a lost connection', async ({ page: home, standin }) => {
    const vantix = home.getByTestId('501_controlTvBtn');
    await vantix.click();
    await expect(home.getByText('Mom has moved. Please open Vantix again.')).toBeVisible();
    await home.keyboard.press('Escape');
    await expect(vantix).toHaveCount(0);

    await moveAnnLee(staff, '101');
    await standin.control.fail({ path: '/elder_care/facilities/get_rooms_switches', status: 500, times: 1 });
    await standin.control.closeSockets({ user: 'family@example.com' });
    await expect(home.getByText('The rooms can’t be loaded.')).toBeVisible();
    await press(home, 'Try Again');
    await expect(vantix).toBeVisible();
  });

  test('and calls nobody in the old apartment', async ({ page: home, standin }) => {
    await home.getByTestId('videoCallBtn').click();
    await expect(home.getByText('No Mirun is Associated')).toBeVisible();
    await expect(home.getByTestId('501_controlTvBtn')).toHaveCount(0);
    const sent = (await standin.control.requests()).filter(({ path }) => path === '/elder_care/chat/send_message');
    expect(sent).toEqual([]);
  });
});
