import '@/core/store/appStore';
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
});

test('the hours of do-not-disturb read the same on the day when the clocks go forward', () => {
  jest.useFakeTimers({ now: new Date('2026-03-08T12:05:00-04:00') });
  expect(dndHours({ dnd_start: '21:00', dnd_end: '02:30' })).toEqual(['9:00 PM', '2:30 AM']);
  expect(dndHours({ dnd_start: null, dnd_end: null })).toEqual(['12:05 PM', '12:05 PM']);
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
