import type { chatMessage } from '@/core/records/chat';

import { afterEvent, type ChatEvent, type History, noHistory } from './history.logic';

const text = (id: number, fields: Partial<chatMessage> = {}): chatMessage => ({
  id: String(id),
  chat_room_id: '1',
  chat_contact_id: 'User_1',
  message_type: 'text',
  message_body: `text ${id}`,
  created_at: id,
  group_id: '',
  ...fields,
});
const photo = (id: number, first = id) =>
  text(id, { message_type: 'image', message_body: '', group_id: id === first ? '' : String(first) });
const page = (...groups: chatMessage[][]): ChatEvent => ({
  type: 'page',
  asked: 0,
  groups: groups.map((items) => ({ type: items[0]!.message_type, items })),
});
const said = (message: chatMessage): ChatEvent => ({ type: 'message', message });
const call = (id: number, video_call_status: 'ringing' | 'completed'): ChatEvent => ({
  type: 'call',
  now: 5000,
  status: { chat_message_id: String(id), video_call_status, start_time: 1, end_time: 2 },
});
const deleted = (id: number): ChatEvent => ({ type: 'deletion', message: { id: String(id) } });

/** "3+4x" is a row of two photos, the second deleted. */
const shown = ({ rows }: History) =>
  rows
    .map(({ id, message, images }) =>
      images.length
        ? images.map((one) => one.id + (one.is_deleted ? 'x' : '')).join('+')
        : `${id}${message.is_deleted ? 'x' : ''}${message.resolved_by ? '!' : ''}${message.video_call_status?.[0] ?? ''}`,
    )
    .join(' ');

it.each<[string, string, ChatEvent[]]>([
  ['texts without a group stay apart', '1 2 3', [said(text(1)), said(text(2)), said(text(3))]],
  ['photos of a batch are one row', '1+2+3 4', [said(photo(1)), said(text(4)), said(photo(3, 1)), said(photo(2, 1))]],
  ['the first photo may come last', '1+2', [said(photo(2, 1)), said(photo(1))]],
  ['a message that the first page had already', '1 2', [page([text(2)], [text(1)]), said(text(2))]],
  ['a page after the event', '1 2 3', [said(text(3)), page([text(2)], [text(1)])]],
  ['an older page with an overlap', '1 2 3', [page([text(3)], [text(2)]), page([text(2)], [text(1)])]],
  [
    'photos missed while the connection was lost',
    '1+2 3',
    [page([photo(1)]), page([text(3)], [photo(1), photo(2, 1)])],
  ],
  ['ids are numbers', '9 10', [said(text(10)), said(text(9))]],
  ['a call rings and ends in its place', '1c 2', [call(1, 'ringing'), said(text(2)), call(1, 'completed')]],
  ['a call’s message after its status', '1c', [call(1, 'completed'), said(text(1, { message_type: 'video_call' }))]],
  ['an old call that no page brought yet', '5', [page([text(5)]), call(1, 'completed')]],
  ['one photo deleted', '1+2x', [page([photo(1), photo(2, 1)]), deleted(2)]],
  ['a video deleted', '1x 2', [said(text(1, { message_type: 'video' })), said(text(2)), deleted(1)]],
  ['what isn’t shown can’t be deleted', '1', [said(text(1)), deleted(7)]],
  [
    'a request resolved while a page was on its way',
    '1!',
    [page([text(1)]), { type: 'change', id: '1', fields: { resolved_by: 'Dana' } }, page([text(1)])],
  ],
])('%s', (_, rows, events) => expect(shown(events.reduce(afterEvent, noHistory))).toBe(rows));
