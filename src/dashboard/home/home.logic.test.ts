import type { BusMap } from '@/core/bus/busMap';
import type { chatRoomInfo } from '@/core/records/chat';

import type { BoxStatus } from '../shared/boxStatus.logic';
import { presenceOf } from '../shared/presence.logic';
import { afterCallback, afterMessage, afterReading, changeRoom, concernsResident } from './chat/chatRooms.logic';
import { mayCall, showsVideoCall } from './profile/reachOut.logic';
import { roomStatus } from './rooms/roomStatus.logic';
import { convertMinutesToHM, lastRuns, pendingSince, visibleChecks } from './wellness/wellness.logic';

const everybody = ['FROM_ADMIN', 'FROM_STAFF', 'FROM_FAMILY'];

it.each([
  ['admin', everybody, everybody, undefined, true],
  ['manager', ['FROM_STAFF'], everybody, undefined, false],
  ['staff', everybody, ['FROM_ADMIN'], undefined, false],
  ['relative', everybody, everybody, true, true],
  ['relative', everybody, everybody, false, false],
  ['relative', everybody, everybody, undefined, undefined],
  ['Relative', ['FROM_ADMIN'], everybody, true, false],
  ['relative', undefined, everybody, true, undefined],
  ['staff', everybody, undefined, undefined, undefined],
  ['Admin', [], [], undefined, true],
])('%s with %j and %j, allowed %s, may call: %s', (role, community, own, allowed, may) => {
  expect(mayCall({ role, community, own, allowed })).toBe(may);
  expect(showsVideoCall({ role, community, own, allowed }, false)).toBe(may !== false);
  // Nobody answers on a TV in a passive mode; while it is open who may call, the button stays.
  expect(showsVideoCall({ role, community, own, allowed }, true)).toBe(may === undefined);
});

const room = (fields: object): chatRoomInfo => ({ chat_room: { id: '7', type: 'Private', ...fields }, contacts: [] });
const message = (fields: object, type = 'Private', creator = 'ChatContact') =>
  ({
    chat_room_type: type,
    chat_room_creator_type: creator,
    message: { chat_room_id: '7', created_at: 90, ...fields },
  }) as BusMap['RECEIVE_NEW_CHAT_MESSAGE'];
const talkers = { callerId: 'User_1', cntctId: '5_resident' };

it('counts what the resident writes, and keeps requests for a call until somebody calls', () => {
  const asks = message({ chat_contact_id: '5_resident', message_type: 'callback_request' });
  const writes = message({ chat_contact_id: '5_resident', message_type: 'text' });
  const steps = [afterMessage(writes, talkers), afterMessage(asks, talkers), afterReading, afterCallback];
  let rooms = [room({})];
  const counters = steps.map((step) => {
    rooms = changeRoom(rooms, '7', step)!;
    return [rooms[0]!.chat_room.unread_messages, rooms[0]!.chat_room.missed_callback_requests];
  });
  expect(counters).toEqual([
    [1, 0],
    [2, 1],
    [1, 1],
    [0, 0],
  ]);
  expect(changeRoom(rooms, '8', afterReading)).toBeUndefined();
  expect(afterMessage(message({ chat_contact_id: 'User_1' }), talkers)({ id: '7' })).toEqual({ last_activity: 90 });
});

it.each([
  [message({ chat_contact_id: '5_resident' }), true],
  [message({ chat_contact_id: '6_resident' }), false],
  [message({ chat_contact_id: 'User_1' }), false],
  [message({ chat_contact_id: 'User_1' }, 'Assist'), true],
  [message({}, 'Group'), true],
  [message({}, 'Group', 'Group'), false],
])('%j concerns the resident: %s', (received, concerns) => expect(concernsResident(received, talkers)).toBe(concerns));

const facts: BoxStatus[] = ['tv_on', 'remote_dis', 'msp_dis', 'battery_low'];
const staff = { seesPlug: true, admin: false, passive: false, hasRemote: true, plugOff: true };
it.each([
  [facts, staff, facts],
  [facts, { ...staff, admin: true }, [...facts, 'msp_off']],
  [facts, { ...staff, seesPlug: false }, ['tv_on', 'remote_dis', 'battery_low']],
  [facts, { ...staff, passive: true }, ['tv_on', 'msp_dis', 'battery_low']],
  [facts, { ...staff, passive: true, hasRemote: false }, ['tv_on', 'msp_dis']],
  [['offline' as const], { ...staff, admin: true }, ['tv_unk']],
])('%j for %j: %j', (known, viewer, shown) => expect(roomStatus(known, viewer)).toEqual(shown));

it.each([
  [{ event_type: 'user_presence', count: 0 }, 'no_presence'],
  [{ event_type: 'user_presence', count: 1 }, 'one_person_present'],
  [{ event_type: 'user_presence' }, 'two_more_person_present'],
  [{ event_type: 'activity_unknown' }, 'presence_unknown'],
  [{ event_type: 'tv_on' }, undefined],
  [undefined, undefined],
])('%j: %s', (event, presence) => expect(presenceOf(event)).toBe(presence));

it('says of wellness checks what is open, to whom it concerns', () => {
  const checks = [
    { id: 1, notification_receipts: true },
    { id: 2 },
    { id: 3, notification_receipts: true, disabled: true },
  ];
  expect(visibleChecks(checks, true)).toHaveLength(3);
  expect(visibleChecks(checks, false)).toEqual([checks[0]]);
  const runs = lastRuns([{ reminder_id: 1, acked: false }, { reminder_id: 1, acked: true }, { reminder_id: 2 }]);
  const started = '2026-03-05T09:00:00-05:00';
  expect([1, 2, 3].map((id) => pendingSince({ id, last_exec_time: started }, runs[id]))).toEqual([
    undefined,
    started,
    started,
  ]);
  expect(pendingSince({ id: 4 }, undefined)).toBeUndefined();
  expect([59, 72, 1500].map(convertMinutesToHM)).toEqual(['0 hour, 59 min', '1 hour, 12 min', '25 hour, 0 min']);
});
