import '@/core/store/appStore';
import { editsOf } from '@/core/forms/editsOf';
import type { Facility } from '@/core/records/community';

import { dndHours, requestOf, settingsOf, toRecord } from './record.logic';

const callers = [
  { id: 'a', name: 'Administrators', value: 'ADMIN' },
  { id: 's', name: 'Staff', value: 'STAFF' },
  { id: 'f', name: 'Family', value: 'FAMILY' },
];
const flags = { calls_from_staff: 'FROM_STAFF', calls_to_staff: 'TO_STAFF', calls_from_family: 'FROM_FAMILY' };
const facility: Facility = {
  id: '12',
  name: 'Maple Court',
  dnd_start: null,
  dnd_end: null,
  dnd_calls_from: 'ADMIN,STAFF,DOCTOR',
  assist_report_time: 34200,
  assist_reportee_types: 'ALL_STAFF',
  calls_from_staff: true,
  calls_from_family: true,
  allow_auto_connect: 'FAMILY,STAFF',
};
const settings = (record: Facility) => {
  const open = toRecord(record, callers);
  const options = Object.entries(flags).flatMap(([flag, call]) => (record[flag] ? call : []));
  const autoConnect = record.allow_auto_connect?.split(',').filter(Boolean) ?? [];
  return settingsOf(open.facility, open.selectedDndCallPref, { options, autoConnect });
};

/** What goes out when somebody changes a record that they have opened, and a colleague has changed it meanwhile. */
async function sent(changes: Partial<Facility>, colleague: Partial<Facility> = {}) {
  const edits = editsOf(settings(facility), async () => ({ ok: true, data: settings({ ...facility, ...colleague }) }));
  const send = jest.fn(async (_request: object) => ({ ok: true as const, data: {} }));
  const chosen = settings({ ...facility, ...changes });
  await edits.saveWhole(chosen, (whole, mine) => send(requestOf(chosen, whole, mine, flags)));
  return send.mock.calls[0]?.[0];
}

test.each<[string, Partial<Facility>, Partial<Facility>, object]>([
  ['nothing', {}, { dnd_start: '20:00' }, {}],
  ['the hours', { dnd_start: '21:00' }, { dnd_end: '08:00' }, { dnd_start: '21:00' }],
  [
    'who may call',
    { dnd_calls_from: 'ADMIN,STAFF,FAMILY' },
    { dnd_calls_from: 'ADMIN' },
    { dnd_allow_calls_from: 'ADMIN,FAMILY' },
  ],
  [
    'the last one who may call',
    { dnd_calls_from: 'ADMIN' },
    { dnd_calls_from: 'STAFF' },
    { dnd_allow_calls_from: 'ADMIN' },
  ],
  ['a call', { calls_to_staff: true }, { calls_from_family: false, allow_auto_connect: '' }, { calls_to_staff: true }],
  [
    'who connects at once, except whose calls were just forbidden,',
    { allow_auto_connect: 'STAFF' },
    { calls_from_staff: false },
    { allow_auto_connect: '' },
  ],
  [
    'who gets the report',
    { assist_reportee_types: 'ALL_STAFF,ALL_ADMINS' },
    { assist_reportee_types: '', assist_reportee_emails: ['ann@example.com'] },
    { assist_reportee_types: 'ALL_STAFF,ALL_ADMINS', assist_reportee_emails: '' },
  ],
])(
  'of the community’s settings, %s is sent as it was changed here, on top of a colleague’s changes',
  async (...row) => {
    const [, changes, colleague, request] = row;
    expect(await sent(changes, colleague)).toEqual(request);
  },
);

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
  const record = { ...facility, assist_report_time };
  expect(toRecord(record, callers).facility.assist_report_time).toBe(shown);
  expect(settings(record).assist_report_time).toBe(seconds);
});
