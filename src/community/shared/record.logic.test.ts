import type { Facility } from '@/core/records/community';

import { changesOf, dndHours, settingsOf, toRecord } from './record.logic';

const callers = [
  { id: 'a', name: 'Administrators', value: 'ADMIN' },
  { id: 's', name: 'Staff', value: 'STAFF' },
];
const facility: Facility = {
  id: '12',
  name: 'Maple Court',
  dnd_start: null,
  dnd_end: null,
  dnd_calls_from: 'STAFF,FAMILY',
  assist_report_time: 34200,
  calls_from_staff: true,
};
const settings = (record = toRecord(facility, callers)) =>
  settingsOf(record.facility, record.selectedDndCallPref, ['calls_from_staff']);

test('a record that was only opened changes nothing on the server', () => {
  const record = toRecord(facility, callers);
  expect(record).toMatchObject({
    selectedDndCallPref: [{ value: 'STAFF' }],
    reportTime: '09:30',
    facility: { pic_uri: '' },
  });
  expect(changesOf(settings(), settings(record))).toEqual({});
});

test('only what was changed is sent', () => {
  const record = toRecord(facility, callers);
  const changed = { ...record.facility, dnd_start: '21:00', dnd_end: '07:00', calls_from_staff: false };
  expect(changesOf(settings(), settings({ ...record, facility: changed, selectedDndCallPref: callers }))).toEqual({
    dnd_start: '21:00',
    dnd_end: '07:00',
    calls_from_staff: false,
    dnd_allow_calls_from: 'ADMIN,STAFF',
  });
  expect(dndHours(changed)).toEqual(['9:00 PM', '7:00 AM']);
});

test.each([
  [-1, -1, -1],
  ['', -1, -1],
  [undefined, -1, -1],
  [0, '00:00', 0],
])('a daily report at %p reads %p', (assist_report_time, shown, seconds) => {
  const record = toRecord({ ...facility, assist_report_time }, callers);
  expect(record.reportTime).toBe(shown);
  expect(settings(record).assist_report_time).toBe(seconds);
});
