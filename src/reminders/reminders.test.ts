import { reminderApi } from '@/core/api/reminderApi';
import { type NewReminder, newReminder } from '@/core/records/reminderDraft';
import { appStore } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { reminderActions } from '@/core/store/reminder';
import { userActions } from '@/core/store/user';
import { localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { draftOf } from './draft/draft.logic';
import { editsOfReminder, saveReminder, senderNow } from './draft/saveReminder';

const standin = localService('roads', '2026-03-07T12:00:00-05:00');
const { dispatch, getState } = appStore;

const ann = { id: '201', name: 'Ann Lee' };
const saved = jest.fn();
const save = (draft: NewReminder, opened = draft) =>
  saveReminder(draft, editsOfReminder(opened, senderNow('Me')), senderNow('Me'), saved);
const listed = async () => {
  const answer = await reminderApi.getResidentRemindersV3({ residentId: ann.id, isGlobal: false });
  return answer.ok ? answer.data.reminders : [];
};
/** What the user reads, and closes. */
const said = () => {
  const text = getState().user.popupAlert?.body?.[0];
  dispatch(userActions.closePopupAlert());
  return text;
};

beforeAll(async () => {
  await signIn('family@example.com');
  dispatch(navigationActions.setResident({ residentObj: ann as never }));
  dispatch(reminderActions.listResident(ann.id));
});
beforeEach(() => saved.mockClear());

const pills = { ...newReminder('personal', false), title: 'Heart Pills', repeat: 'Every Day' };

test('a reminder whose answer was lost is created once, also when nobody could look at first', async () => {
  const draft = { ...pills, startDateTime: '2026-03-07T13:30:00' };
  await standin.control.fail({ path: '/elder_care/reminders/add', lost: true, times: 1 });
  await standin.control.fail({ path: '/elder_care/reminders/get_resident_reminders/v3', status: 500, times: 1 });
  await save(draft);
  expect([saved.mock.calls.length, said()]).toEqual([
    0,
    'It may have been done all the same. Please have a look before you try again.',
  ]);
  await save(draft);
  expect([saved.mock.calls.length, said()]).toEqual([1, 'Reminder created successfully.']);
  expect(await listed()).toHaveLength(1);
  await until(() => getState().reminder.residentPersonalReminders.length === 1);
});

test('it comes at the same time on the day after the clocks change, and a changed title moves nothing', async () => {
  const [stored] = await listed();
  expect(stored).toMatchObject({ next_exec_time: '2026-03-07T13:30:00-05:00', start_date: '2026-03-07T13:30:00Z' });
  await standin.control.clock({ to: '2026-03-07T13:30:01' });
  expect((await listed())[0]).toMatchObject({
    next_exec_time: '2026-03-08T13:30:00-04:00',
    last_exec_time: '2026-03-07T13:30:00-05:00',
  });
  const opened = draftOf(stored!, 'personal');
  await save({ ...opened, title: 'Red Pill' }, opened);
  expect((await listed())[0]).toMatchObject({ label: 'Red Pill', start_date: stored!.start_date });
});

test('a refused change says why and stays with the user', async () => {
  const body = { error: 'Not now' };
  await standin.control.fail({ path: '/elder_care/reminders/update', status: 422, body, times: 1 });
  const opened = draftOf((await listed())[0]!, 'personal');
  await save({ ...opened, title: 'Blue Pill' }, opened);
  expect([saved.mock.calls.length, said()]).toEqual([0, 'Failed to update Reminder : Not now']);
});

test('two people change one reminder, and neither undoes the other', async () => {
  const opened = draftOf((await listed())[0]!, 'personal');
  const channel = { userAction: 'channel' as const, userActionChannel: { channel_number: 11, full_name: 'Garden' } };
  await save({ ...opened, withAction: true, ...channel, optionalBehavior: 'Play Chime' }, opened);
  // The family may not ask for an audience, and turns to another resident before the answer.
  await standin.control.fail({ path: '/elder_care/reminders/get_subscribers', status: 403 });
  const saving = save({ ...opened, title: 'Tea', optionalBehavior: 'Turn on TV' }, opened);
  dispatch(navigationActions.setResident({ residentObj: { id: '202' } as never }));
  await saving;
  dispatch(navigationActions.setResident({ residentObj: ann as never }));
  expect((await listed())[0]).toMatchObject({
    label: 'Tea',
    command_type: 'tune_to_channel',
    command_value: '11:Garden',
    notify_type: 'TV_ON,RINGTONE_PLAYBACK',
  });
});

test('who creates one with the time that it begins with reads that this has passed', async () => {
  await save({ ...pills, key: 'now', repeat: 'Once (does not repeat)', startDateTime: '2026-03-07T12:00:00' });
  expect(said()).toBe('Reminder created successfully.');
  await until(
    () => getState().user.popupAlert?.body?.at(1)?.startsWith('The time of “Heart Pills” has passed') === true,
  );
});

test('what comes late for one draft leaves the next one alone', () => {
  const [first, second] = [newReminder('public_reminder', false), newReminder('public_reminder', false)];
  dispatch(reminderActions.editPublicReminder(second));
  dispatch(reminderActions.patchNewPublicReminder({ key: first.key, title: 'Late' }));
  expect(getState().reminder.newPublicReminder).toEqual(second);
  dispatch(reminderActions.resetNewReminder('wellness'));
  expect(getState().reminder.newPublicReminder).toEqual(second);
  dispatch(reminderActions.resetNewReminder('public_reminder'));
  dispatch(reminderActions.patchNewPublicReminder({ key: second.key, title: 'Late' }));
  expect(getState().reminder.newPublicReminder).toBeNull();
});

test('another resident’s page begins without the lists and the draft of the one before', () => {
  dispatch(reminderActions.editPersonalReminder(newReminder('personal', false)));
  dispatch(reminderActions.listResident(ann.id));
  expect(getState().reminder.newPersonalReminder).not.toBeNull();
  dispatch(reminderActions.listResident('202'));
  expect(getState().reminder).toMatchObject({ newPersonalReminder: null, residentPersonalReminders: [] });
});
