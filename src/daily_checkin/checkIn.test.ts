import { residentApi } from '@/core/api/residentApi';
import type { Relative } from '@/core/records/residents';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';
import { localService, signIn } from '@/testing/localService';

import { clearRun } from './clear/clearRun';
import { createCheckin, editsOfCheckIn } from './set_up/saveCheckIn';

const standin = localService();
const { dispatch, getState } = appStore;

const resident_id = '201';
const texts = { title: 'Good morning, ${RESIDENT_NAME}!', message: 'Press the button.' };
const at = (start: string, alert: string) => ({ start: `2026-03-09T${start}:00`, alert: `2026-03-09T${alert}:00` });
const choices = {
  id: undefined as number | undefined,
  residentId: resident_id,
  residentName: 'Ann Lee',
  times: at('07:00', '09:00'),
  photo: false,
  interval: { id: 30, name: '30 minutes' },
  owner: 'family@example.com',
};

const checkIn = async () => {
  const answer = await residentApi.getDailyCheckin({ resident_id });
  return answer.ok ? answer.data : {};
};
const contacts = async () => {
  const answer = await residentApi.getRelatives(resident_id);
  return answer.ok ? answer.data.relatives : [];
};
const mayClear = async () =>
  (await contacts()).filter(({ daily_checkin }) => daily_checkin).map(({ user }) => user.name);
/** What the user reads, and closes. */
const said = () => {
  const text = getState().user.popupAlert?.body?.[0];
  dispatch(userActions.closePopupAlert());
  return text;
};
const isPaul = ({ user }: Relative) => user.name === 'Paul Lee';

beforeAll(async () => {
  await signIn('family@example.com');
  dispatch(userActions.setRoleConfig({ resident_contacts: true }));
  dispatch(userActions.setModuleConfig(['Family']));
  dispatch(navigationActions.setResident({ residentObj: { id: resident_id } as never }));
});

test('a check-in whose answer was lost is set up once, and only who was chosen may clear it', async () => {
  await standin.control.fail({ path: '/elder_care/reminders/add', lost: true, times: 1 });
  expect(await createCheckin(choices, texts, await contacts(), isPaul)).toBe(true);
  expect(await checkIn()).toMatchObject({ label: 'Good morning, Ann Lee!', alert: 120, alert_frequency: 30 });
  expect(await mayClear()).toEqual(['Paul Lee']);
  expect(await createCheckin(choices, texts, [], isPaul)).toBe(false);
  expect(said()).toBe('Failed to create Daily Check-In : There is a Daily Check-In already.');
});

test('a change keeps the words on the TV when they can’t be loaded, and tells which rights stayed as they were', async () => {
  const id = (await checkIn()).id!;
  const changed = { ...choices, id, times: at('07:00', '10:00') };
  const edits = editsOfCheckIn(resident_id, id, choices);
  await standin.control.fail({ path: '/get_prefs_options', status: 500 });
  expect(await createCheckin(changed, undefined, [], isPaul, edits)).toBe(false);
  expect([said(), (await checkIn()).alert]).toEqual(['Failed to update Daily Check-In.', 120]);

  await standin.control.clearFaults();
  const rels = (await contacts()).map((contact) => ({ ...contact, admin: false }));
  await standin.control.fail({
    path: '/elder_care/residents/relatives/update_permissions',
    status: 422,
    body: { error: 'Not now' },
    times: 1,
  });
  // The check-in itself tells what became of it.
  await standin.control.fail({ path: '/elder_care/reminders/update', lost: true, times: 2 });
  expect(await createCheckin(changed, undefined, rels, (contact) => !isPaul(contact), edits)).toBe(true);
  expect(said()).toBe('Failed to update Relative Permissions  : Not now.');
  expect((await checkIn()).alert).toBe(180);
  expect(getState().navigation.resident?.rels?.some(({ daily_checkin }) => daily_checkin)).toBe(false);
});

test('two relatives change one check-in, and neither undoes the other', async () => {
  const opened = { ...choices, id: (await checkIn()).id!, times: at('07:00', '10:00') };
  const rels = (await contacts()).map((contact) => ({ ...contact, admin: false }));
  const asBefore = ({ daily_checkin }: Relative) => Boolean(daily_checkin);
  const [hers, his] = [opened, opened].map((page) => editsOfCheckIn(resident_id, page.id, page));
  await createCheckin({ ...opened, photo: true }, texts, rels, isPaul, hers);
  await createCheckin({ ...opened, times: at('08:00', '11:00') }, texts, rels, asBefore, his);
  expect(await checkIn()).toMatchObject({ photo_ack: true, start_date: '2026-03-09T11:00:00Z', alert: 180 });
  expect(await mayClear()).toContain('Paul Lee');
  // What he puts back is a change too.
  await createCheckin(opened, texts, [], isPaul, his);
  expect(await checkIn()).toMatchObject({ photo_ack: true, start_date: '2026-03-09T10:00:00Z', alert: 180 });
});

test('only the run that the user saw is cleared, and only once', async () => {
  const { id = 0 } = await checkIn();
  const newest = async () => {
    const answer = await residentApi.getLastExecutedDetails({ reminder_ids: String(id), resident_id });
    return answer.ok ? answer.data.data[0] : undefined;
  };
  await standin.control.checkIn({ resident: 'Ann Lee', status: 'NOTIFIED', alertMinutesAgo: 24 * 60 });
  const check = { residentId: resident_id, reminderId: id, type: 'daily_checkin' as const };
  const yesterday = { ...check, run: (await newest())?.last_exec_time_utc };
  await standin.control.checkIn({ resident: 'Ann Lee', status: 'FIRST_ALERT_NOTIFIED' });
  expect(await clearRun(yesterday, 'I talked to her')).toBe('another');
  expect((await newest())?.acked).toBe(false);

  const today = { ...check, run: (await newest())?.last_exec_time_utc };
  await standin.control.fail({ path: '/elder_care/residents/ack_latest_wellness_check', lost: true, times: 1 });
  expect(await clearRun(today, 'I talked to her')).toMatchObject({ ok: true });
  expect(await newest()).toMatchObject({ status: 'ADMIN_ACKNOWLEDGED', message: 'I talked to her' });
  expect(await clearRun(today, 'Me too')).toMatchObject({ data: { error: 'Emily Lee has already answered it.' } });
  await standin.control.checkIn({ resident: 'Ann Lee', status: 'RESIDENT_ACKNOWLEDGED' });
  expect(await clearRun(today, 'And I')).toMatchObject({ data: { error: 'Ann Lee has already answered it.' } });
});
