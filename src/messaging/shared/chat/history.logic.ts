import type { MessageGroup } from '@/core/api/chatApi';
import type { callStatus } from '@/core/records/calls';
import type { chatMessage } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';

export interface ChatRow {
  /** The message's; photos sent together are one row, named by the first. */
  id: Id;
  message: chatMessage;
  images: readonly chatMessage[];
  /** Which event changed it last; 0: none since it was loaded. */
  changed: number;
}

export interface History {
  /** Oldest first. */
  rows: readonly ChatRow[];
  /** How many events it has seen. */
  events: number;
}

export type ChatEvent =
  /** `asked`: the events that the history had seen when the page was asked for. */
  | { type: 'page'; groups: readonly MessageGroup[]; asked: number }
  | { type: 'message'; message: chatMessage }
  | { type: 'call'; status: callStatus; now: number }
  | { type: 'change'; id: Id | undefined; fields: Partial<chatMessage> }
  | { type: 'deletion'; message: Partial<chatMessage> };

export const noHistory: History = { rows: [], events: 0 };

const rowId = ({ id, group_id, message_type }: chatMessage) => (message_type === 'image' && group_id) || id;
const isNewer = (a: Id, b: Id) => Number(a) > Number(b);

function rowOf(messages: readonly chatMessage[], changed: number): ChatRow {
  const [message] = messages as [chatMessage];
  return { id: rowId(message), message, images: message.message_type === 'image' ? messages : [], changed };
}

/** Photos arrive in any order, and one may come twice. */
function joinPhotos(newer: readonly chatMessage[], older: readonly chatMessage[]) {
  const missing = older.filter(({ id }) => !newer.some((photo) => sameId(photo.id, id)));
  return [...newer, ...missing].sort((a, b) => Number(a.id) - Number(b.id));
}

/** Puts a row in the place of the one with its id, else where its id belongs: everybody sees one order. */
function place(rows: readonly ChatRow[], row: ChatRow): ChatRow[] {
  let end = rows.length;
  while (end > 0 && isNewer(rows[end - 1]!.id, row.id)) end -= 1;
  const known = end > 0 && sameId(rows[end - 1]!.id, row.id) ? 1 : 0;
  return [...rows.slice(0, end - known), row, ...rows.slice(end)];
}

const find = (rows: readonly ChatRow[], id: Id | undefined) => rows.find((row) => sameId(row.id, id));
/** The row of a message, which may be any photo of a batch. */
const rowWith = (rows: readonly ChatRow[], id: Id | undefined) =>
  find(rows, id) ?? rows.find(({ images }) => images.some((photo) => sameId(photo.id, id)));

/** What an event told while the page was on its way is newer than the page. */
function addLoaded(rows: readonly ChatRow[], row: ChatRow, asked: number) {
  const known = find(rows, row.id);
  if (!known || known.changed <= asked) return place(rows, row);
  return known.images.length ? place(rows, { ...known, images: joinPhotos(known.images, row.images) }) : rows;
}

function addPage(rows: readonly ChatRow[], groups: readonly MessageGroup[], asked: number) {
  return groups
    .map(({ type, items }) => ({ type, items: items.filter(({ id }) => id) }))
    .flatMap(({ type, items }) => (type === 'image' ? [items] : items.map((item) => [item])))
    .filter((items) => items.length > 0)
    .reduce((all, items) => addLoaded(all, rowOf(items, 0), asked), rows);
}

function addMessage(rows: readonly ChatRow[], message: chatMessage, changed: number) {
  const row = rowOf([message], changed);
  const known = find(rows, row.id);
  // The status of a call may come before its message.
  if (known && message.message_type === 'video_call') return rows;
  if (!known?.images.length) return place(rows, row);
  const images = joinPhotos(row.images, known.images);
  return place(rows, { ...row, message: images[0]!, images });
}

function addCall(rows: readonly ChatRow[], { status, now }: { status: callStatus; now: number }, changed: number) {
  const { chat_message_id: id, chat_room_id, chat_contact_id, video_call_status, start_time, end_time } = status;
  const [oldest] = rows;
  // An older one comes with its page.
  if (!id || (oldest && isNewer(oldest.id, id))) return rows;
  const message: chatMessage = {
    id,
    chat_room_id: chat_room_id ?? '',
    chat_contact_id: chat_contact_id ?? '',
    message_type: 'video_call',
    created_at: now / 1000,
    started_at: start_time,
    ended_at: end_time,
    video_call_status,
  };
  return place(rows, rowOf([message], changed));
}

function change(rows: readonly ChatRow[], id: Id | undefined, fields: Partial<chatMessage>, changed: number) {
  const row = rowWith(rows, id);
  if (!row) return rows;
  const patch = (message: chatMessage) => (sameId(message.id, id) ? { ...message, ...fields } : message);
  return place(rows, { ...row, message: patch(row.message), images: row.images.map(patch), changed });
}

function rowsAfter({ rows }: History, event: ChatEvent, changed: number) {
  switch (event.type) {
    case 'page':
      return addPage(rows, event.groups, event.asked);
    case 'message':
      return addMessage(rows, event.message, changed);
    case 'call':
      return addCall(rows, event, changed);
    case 'change':
      return change(rows, event.id, event.fields, changed);
    case 'deletion':
      return change(rows, event.message.id, { is_deleted: true }, changed);
  }
}

/** The history of a chat after what was loaded or has happened. */
export function afterEvent(history: History, event: ChatEvent): History {
  const events = history.events + (event.type === 'page' ? 0 : 1);
  return { rows: rowsAfter(history, event, events), events };
}

export const PAGE = 10;
/** The server counts its pages from the newest message, whatever came since. */
export const nextPage = ({ rows }: History) => Math.floor(rows.length / PAGE) + 1;
