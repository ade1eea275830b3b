import type { BusMessage } from '@/core/bus/busMap';
import { messageService } from '@/core/bus/messageService';
import { onBus } from '@/core/bus/useBus';
import { appStore } from '@/core/store/appStore';
import { chatRoomActions } from '@/core/store/chatRoom';
import { residentActions } from '@/core/store/resident';
import { localService } from '@/testing/localService';
import { until } from '@/testing/until';

import { chatCounters } from './chatCounters';

const standin = localService();
onBus(chatCounters);

const says = (fields: object = {}, more: object = {}) =>
  ({
    type: 'RECEIVE_NEW_CHAT_MESSAGE',
    payload: { message: { chat_room_id: 'C', chat_contact_id: '5_resident', ...fields }, ...more },
  }) as BusMessage;
const about = (type: string, chat_room_id = 'C') => ({ type, payload: { chat_room_id } }) as BusMessage;
const three = [
  says(),
  says({ assist_tile_id: '0', assist_tile_name: '0' }),
  says({ message_type: 'callback_request' }),
];
const resolvedBy = (resolved_by: string): BusMessage => ({
  type: 'ASSIST_REQUEST_RESOLVED',
  payload: { chat_room_id: 'C', chat_message_id: '7', resolved_by },
});
const asks = says({ assist_tile_id: '9', assist_tile_name: 'Laundry' });

test.each<[string, BusMessage[], object]>([
  ['messages and a callback request', three, { unread_messages: 3, missed_callback_requests: 1 }],
  ['the chat read', [...three, about('READ_CHAT_MESSAGE')], { unread_messages: 1, missed_callback_requests: 1 }],
  [
    'the requests read',
    [...three, about('READ_CALLBACK_REQUEST')],
    { unread_messages: 2, missed_callback_requests: 0 },
  ],
  [
    'both read',
    [...three, about('READ_CHAT_MESSAGE'), about('READ_CALLBACK_REQUEST')],
    { unread_messages: 0, missed_callback_requests: 0 },
  ],
  ['no call as a message', [says({ message_type: 'video_call' })], {}],
  ['the missed calls seen', [about('READ_MISSED_CALL')], { missed_video_calls: 0 }],
  ['an assist request', [asks], { unresolved_assist_requests: 1 }],
  [
    'an assist request resolved twice',
    [asks, about('ASSIST_REQUEST_RESOLVED'), about('ASSIST_REQUEST_RESOLVED')],
    { unresolved_assist_requests: 0 },
  ],
  [
    'one of two requests resolved by two colleagues at once',
    [asks, asks, resolvedBy('Dana'), resolvedBy('Tom')],
    { unresolved_assist_requests: 1 },
  ],
  [
    'nothing of what the app’s users write',
    [says({ chat_contact_id: 'User_1' }), says({ chat_contact_id: 'Facility_1' })],
    {},
  ],
  [
    'nothing of groups and other rooms',
    [says({}, { chat_room_type: 'Group' }), says({ chat_room_id: 'E' }), about('READ_MISSED_CALL', 'D')],
    {},
  ],
])('counts for those who share a chat: %s', (_, messages, counters) => {
  const before = { missed_video_calls: 2 };
  appStore.dispatch(
    chatRoomActions.setResidentChatRooms({
      ann: { id: 'C', ...before },
      ben: { id: 'C', ...before },
      cleo: { id: 'E1', ...before },
    }),
  );
  for (const message of messages) messageService.send(message);
  const couple = { id: 'C', ...before, ...counters };
  expect(appStore.getState().chatRoom.residentChatRooms).toEqual({
    ann: couple,
    ben: couple,
    cleo: { id: 'E1', ...before },
  });
});

test('a resident’s first message counts, although nobody knew of their chat room', async () => {
  appStore.dispatch(residentActions.setResidents([{ id: '5', name: 'Dora' }]));
  const dora = { id: 'N', unread_messages: 1 };
  await standin.control.fail({ path: '/elder_care/chat/get_resident_chat_rooms', status: 200, body: { 5: dora } });
  messageService.send(says({ chat_room_id: 'N' }));
  const counters = () => appStore.getState().chatRoom.residentChatRooms;
  await until(() => '5' in counters());
  expect(counters()).toMatchObject({ 5: dora, cleo: { id: 'E1' } });
});
