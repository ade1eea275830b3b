import { draftFromRecord, onDayOf, reminderForm, withChosen } from './setUp.logic';

const choices = {
  id: undefined,
  residentId: '9',
  residentName: 'Ann $& Lee',
  times: { start: '2026-03-09T07:00:00', alert: '2026-03-09T09:00:00' },
  photo: true,
  interval: { id: 30, name: '30 minutes' },
  owner: 'emily@example.com',
};
const texts = { title: 'Good morning, ${RESIDENT_NAME}!', message: 'Press OK.', photo_message: 'Smile!' };

test('the alert is the time of the reminder, on the clock of whoever watches TV', () => {
  expect(reminderForm(choices, '7', texts)).toMatchObject({
    reminder_id: '',
    start_date: '2026-03-09T09:00:00Z',
    alert: 120,
    label: 'Good morning, Ann $& Lee!',
    message: 'Smile!',
    subscriber_ids_2: 'Resident:9',
    alert_frequency: 30,
  });
  expect(reminderForm({ ...choices, interval: undefined }, '7', undefined)).toMatchObject({
    label: '',
    message: '',
    alert_frequency: '',
  });
});

test('an existing check-in is saved again as it was, also across midnight', () => {
  const checkIn = { id: 4, start_date: '2026-03-09T00:30:00Z', alert: 90, alert_frequency: 45, photo_ack: false };
  const draft = draftFromRecord(checkIn);
  expect(draft.start_time).toBe('2026-03-08T23:00:00');
  const again = {
    ...choices,
    id: 4,
    times: { start: draft.start_time!, alert: draft.alert_time! },
    interval: draft.alertInterval,
  };
  expect(reminderForm(again, '7', texts)).toMatchObject({
    reminder_id: 4,
    start_date: checkIn.start_date,
    alert: 90,
    alert_frequency: 45,
  });
  expect(withChosen([{ id: 30, name: '30 minutes' }], draft.alertInterval)).toHaveLength(2);
});

test('midnight between two steps makes no day of difference', () => {
  expect(onDayOf('2026-03-09T23:58:00', '2026-03-10T09:00:12')).toBe('2026-03-09T09:00:00');
});
