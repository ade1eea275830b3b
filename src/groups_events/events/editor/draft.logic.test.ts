import { editsOf } from '@/core/forms/editsOf';
import type { EventDraft } from '@/core/store/event';

import { draftIn, draftOf, fieldsOf, picked, problemIn, requestOf } from './draft.logic';

const group = (id: string) => ({ id, name: `Group ${id}` });
const day = (time: string) => `2026-03-08T${time}:00`;
const party: EventDraft = {
  label: 'Party',
  startDate: day('15:00'),
  endDate: day('15:10'),
  announceDate: day('10:00'),
  eventReminderDate: day('10:10'),
  selectedGroups: [group('1')],
};
const stored = {
  id: 7,
  label: 'Party',
  event_start_date: '2026-03-08T15:00:00Z',
  event_end_date: '2026-03-08T15:10:00Z',
  start_date: '2026-03-08T10:10:00Z',
  alert: 10,
};

test('the Report follows the Start and the Notification the Announce, also through the hour that clocks skip', () => {
  expect(picked('startTime', '2026-03-08T01:55:42')).toEqual({ startDate: day('01:55'), endDate: day('02:05') });
  expect(picked('announceTime', day('10:00'))).toEqual({
    announceDate: day('10:00'),
    eventReminderDate: day('10:10'),
  });
  expect(picked('reminderTime', day('02:30'))).toEqual({ eventReminderDate: day('02:30') });
});

const LATE = 'date/time should be less than Start date/time';
const REPORT = 'Report date/time should be greater than Start date/time';
test.each<[string | undefined, Partial<EventDraft>]>([
  [undefined, {}],
  ['Start date/time is required', { startDate: undefined }],
  ['Event notification date/time is required', { eventReminderDate: undefined }],
  ['Please select atleast one group', { selectedGroups: [] }],
  [REPORT, { startDate: '2026-03-08T15:10:59' }],
  [undefined, { startDate: '2026-03-08T15:09:59' }],
  ['Event Notification date/time should be greater than Announce date/time', { eventReminderDate: day('10:00') }],
  [`Announce ${LATE}`, { announceDate: day('15:00'), eventReminderDate: day('15:05') }],
  [`Event Notification ${LATE}`, { eventReminderDate: day('15:00') }],
])('%s', (message, changes) => expect(problemIn({ ...party, ...changes }, true)).toBe(message));

test('a stored event goes back as it came, and the announcement stays where the editor shows it', () => {
  const { id, ...texts } = stored;
  const draft = { ...draftOf(stored), selectedGroups: [group('1'), group('2')] };
  expect(draft).toMatchObject({ announceDate: day('10:00'), eventReminderDate: day('10:10') });
  expect(requestOf(draft, '1', stored)).toMatchObject({ ...texts, reminder_id: id, subscriber_ids: '1,2' });
  const later = { ...draft, ...picked('reminderTime', day('10:30')) };
  expect(requestOf(later, '1', stored)).toMatchObject({ start_date: '2026-03-08T10:30:00Z', alert: 30 });
});

test('what a colleague changed meanwhile stays, except where the same was changed here', async () => {
  const here = { ...party, label: 'Summer Party', selectedGroups: [group('2')] };
  const there = { ...party, label: 'Feast', startDate: day('16:00'), selectedGroups: [group('1'), group('3')] };
  const edits = editsOf(fieldsOf(party), async () => ({ ok: true, data: fieldsOf(there) }));
  const now = await edits.catchUp(() => fieldsOf(here));
  expect(now.ok && draftIn(now.data)).toEqual({
    ...there,
    label: 'Summer Party',
    selectedGroups: [{ id: '2' }, { id: '3' }],
  });
});
