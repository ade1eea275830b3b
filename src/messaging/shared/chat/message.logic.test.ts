import type { chatMessage } from '@/core/records/chat';

import { assistEventOf, callResult, getMsgObj, getVideoDuration, isShown } from './message.logic';

const contacts = [
  { id: '201_resident', name: 'Ann Lee', profile_picture: { url: 'ann.png' } },
  { id: 'User_1', name: 'Emily Lee' },
];
const rowOf = (fields: Partial<chatMessage>) =>
  getMsgObj(
    {
      message: {
        id: '1',
        chat_room_id: '1',
        chat_contact_id: '201_resident',
        message_type: 'text',
        created_at: 0,
        ...fields,
      },
      images: [],
    },
    contacts,
    'me',
  );

it.each([
  ['201_resident', false, 'Ann Lee'],
  ['User_1', true, 'Emily Lee'],
  ['me', true, 'Unknown'],
  ['Facility_9', true, 'Unknown'],
  ['Room_3', false, 'Unknown'],
])('a message of %s stands on the app’s side: %s', (chat_contact_id, sent, name) =>
  expect(rowOf({ chat_contact_id })).toMatchObject({ sent, name }),
);

it.each<[Partial<chatMessage>, string | undefined]>([
  [{ video_call_status: 'completed', started_at: 100, ended_at: 3700 }, '1 hr'],
  [{ video_call_status: 'completednetworkissue', started_at: 100, ended_at: 3825 }, '1 hr 2 min'],
  [{ video_call_status: 'completed', started_at: 100, ended_at: 159.9 }, '59 sec'],
  [{ video_call_status: 'completed', started_at: 100, ended_at: 0 }, undefined],
  [{ video_call_status: 'timeout' }, 'Not answered'],
  [{ video_call_status: 'ringing' }, undefined],
  [{ video_call_status: '' }, undefined],
  [{ video_call_status: 'timeout', message_body: 'Call' }, undefined],
])('a call %j reads %s', (fields, result) => {
  const call = rowOf({ message_type: 'video_call', ...fields });
  expect(isShown(call) ? callResult(call) : undefined).toBe(result);
});

it.each([
  [75, '1m 15s'],
  [42.6, '42s'],
  [120, '2m 0s'],
  [0, '--'],
])('a video of %s seconds reads %s', (duration, label) => expect(getVideoDuration({ duration })).toBe(label));

it.each<[Partial<chatMessage>, string | undefined]>([
  [{ message_sub_type: 'request_created' }, 'Request Opened'],
  [{ message_sub_type: 'request_update_requested' }, 'Request Created'],
  [{ message_type: 'image', message_sub_type: 'note' }, 'Note Added'],
  [{ message_type: 'message_request', message_sub_type: 'note' }, undefined],
  [{}, undefined],
])('%j tells of an assist request: %s', (fields, label) => expect(assistEventOf(rowOf(fields))?.label).toBe(label));
