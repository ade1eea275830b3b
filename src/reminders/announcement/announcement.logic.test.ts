import { editsOf } from '@/core/forms/editsOf';
import type { SpecialAnnouncementTask } from '@/core/store/tasks';

import {
  alertLinkLabel,
  getConfirmationText,
  type Parts,
  partsOf,
  requestOf,
  workIn,
  workOf,
} from './announcement.logic';

const of = (subType: 'resident' | 'group' | 'care_setting' | 'room', count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: String(index + 1), name: `${subType} ${index + 1}`, subType }));
const everybody = [{ id: 0, name: 'All Residents', value: 'ALL_RESIDENTS' }];

test.each<[SpecialAnnouncementTask['spclAnnouncementForm'] & object, string, string, string | undefined]>([
  [{ reminderSendTo: everybody, selectedSubscribers: [] }, 'All Residents', 'All Residents', undefined],
  [{ selectedSubscribers: of('resident', 1) }, '1 Individuals', '1 Individuals', 'Resident:1'],
  [{ selectedSubscribers: of('care_setting', 2) }, 'Care Settings', '2 Care Settings', 'Group:1,Group:2'],
  [{ selectedSubscribers: of('room', 3) }, '3 Apartments', '3 Apartments', 'Room:1,Room:2,Room:3'],
  [{ selectedSubscribers: [] }, '', '', undefined],
])('%j', (spclAnnouncementForm, label, confirmed, ids) => {
  expect(alertLinkLabel(spclAnnouncementForm).text).toBe(label);
  expect(getConfirmationText(spclAnnouncementForm)).toBe(`This Quick Announcement Will Go Out To ${confirmed}.`);
  expect(requestOf({ spclAnnouncementForm }, '1')).toMatchObject({
    send_to: spclAnnouncementForm.reminderSendTo ? 'ALL_RESIDENTS' : '',
    subscriber_ids_2: ids,
  });
});

test('what the server left out of a saved announcement is sent as nothing', () =>
  expect(requestOf(workOf({ id: 4 }), '1', '12-24-2025 09:00 AM')).toEqual({
    facility_id: '1',
    label: '',
    message: '',
    action_command: '',
    action_trigger: '',
    action_alert: 'NONE',
    version: 2,
    auto_dismiss: '0',
    send_to: '',
    notify_type: 'REMOTE_CHIME',
    other_phone_number: '',
    start_date: '12-24-2025 09:00 AM',
    special_announcement: true,
    title: '',
    subscriber_ids_2: undefined,
  }));

test('a text message goes out to the number that was changed here, though a colleague has given it up', async () => {
  const opened = { notifyType: 'SMS_OTHER,TV_ON', reminderSMSOther: '2025550100' };
  const now = { notifyType: 'REMOTE_CHIME', reminderSMSOther: '' };
  const edits = editsOf<Parts>(partsOf(opened), async () => ({ ok: true, data: partsOf(now) }));
  const send = jest.fn(async (_work: SpecialAnnouncementTask) => ({ ok: true as const, data: {} }));
  await edits.saveWhole(partsOf({ ...opened, reminderSMSOther: '2025550111' }), (whole) => send(workIn(whole)));
  expect(send.mock.calls[0]?.[0]).toMatchObject({
    notifyType: 'REMOTE_CHIME,SMS_OTHER',
    reminderSMSOther: '2025550111',
  });
});

test('the chosen behaviors keep their order', () => {
  const notifyType = 'RINGTONE_PLAYBACK,SMS_OTHER,REMOTE_CHIME';
  expect(workIn(partsOf({ notifyType })).notifyType).toBe(notifyType);
});
