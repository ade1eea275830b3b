import { groupsApi } from '@/core/api/groupsApi';
import { reminderApi } from '@/core/api/reminderApi';
import { appStore } from '@/core/store/appStore';
import type { SelectedEvent } from '@/core/store/event';
import { localService, signIn } from '@/testing/localService';

import { requestOf } from './draft.logic';
import { liveEvent } from './liveEvent';

const standin = localService('roads', '2026-03-07T12:00:00-05:00');
const { getState } = appStore;
const community = '1';
const day = (time: string) => `2026-03-08T${time}:00`;
const times = {
  startDate: day('15:00'),
  endDate: day('15:10'),
  announceDate: day('02:30'),
  eventReminderDate: day('10:00'),
};

async function stored(id: number) {
  const answer = await reminderApi.getDetails(id);
  if (!answer.ok) throw new Error('There is no event');
  return answer.data;
}

/** An event in an editor that is open. */
async function opened() {
  const groups = await groupsApi.listGroups();
  const selectedGroups = groups.ok ? groups.data.groups : [];
  const answer = await reminderApi.addReminder(requestOf({ label: 'Party', ...times, selectedGroups }, community));
  const id = answer.ok ? answer.data.id : 0;
  let shown: Partial<SelectedEvent> = {};
  const event = liveEvent(await stored(id), (changes) => (shown = { ...shown, ...changes }));
  return { id, event, shown: () => shown };
}

beforeAll(async () => {
  await signIn('staff@example.com');
  const fields = { description: '', chat: true, add_new_resident: false, facility_id: community };
  await groupsApi.addGroup({ ...fields, name: 'Book Club' });
});

test('two colleagues change the same event, and neither undoes the other; the last letter typed is saved', async () => {
  const { id, event, shown } = await opened();
  await event.read();
  const colleague = liveEvent(await stored(id), () => {});
  await colleague.change({ startDate: day('16:00'), endDate: day('16:30') });
  await Promise.all(['S', 'Su', 'Sum', 'Summer Party'].map((label) => event.change({ label })));
  expect(await stored(id)).toMatchObject({
    label: 'Summer Party',
    event_start_date: '2026-03-08T16:00:00Z',
    event_end_date: '2026-03-08T16:30:00Z',
    start_date: '2026-03-08T10:00:00Z',
    alert: 450,
  });
  expect(shown()).toMatchObject({ label: 'Summer Party', startDate: day('16:00'), announceDate: day('02:30') });
});

test('what a refused save leaves goes with the next one; a save whose answer got lost has not failed', async () => {
  const { id, event } = await opened();
  await standin.control.fail({ path: '/elder_care/reminders/update', lost: true, times: 1 });
  await event.change({ label: 'Tea' });
  expect(getState().user.popupAlert).toBeNull();
  const body = { error: 'Not now' };
  await standin.control.fail({ path: '/elder_care/reminders/update', status: 422, body, times: 1 });
  await event.change({ label: 'Feast' });
  expect(getState().user.popupAlert).toMatchObject({ heading: 'Create Event Failure', body: ['Not now'] });
  await event.change({ eventReminderDate: day('11:00') });
  expect(await stored(id)).toMatchObject({ label: 'Feast', start_date: '2026-03-08T11:00:00Z', alert: 510 });
});

test('a name is put back although nobody knows whether the new one arrived', async () => {
  const { id, event } = await opened();
  await event.read();
  await standin.control.fail({ path: '/elder_care/reminders/update', lost: true, times: 2 });
  const reading = '/elder_care/reminders/get_details';
  await standin.control.fail({ path: reading, delay: 1, times: 1 });
  await standin.control.fail({ path: reading, status: 500, times: 1 });
  await event.change({ label: 'Tea' });
  await event.change({ label: 'Party' });
  expect(await stored(id)).toMatchObject({ label: 'Party' });
});
