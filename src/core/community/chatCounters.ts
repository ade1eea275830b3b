import { dashboardApi } from '@/core/api/dashboardApi';
import { inBatches } from '@/core/forms/lists';
import { mayComeYet, type ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomActions } from '@/core/store/chatRoom';
import { whenLookedAt } from '@/core/store/lookedAt';
import { restAfter } from '@/core/time/pauses';
import { wait } from '@/core/time/wait';

import { newestOnly, rememberAsker } from './asker';

// The counters behind the badges. In a large community they take a hundred requests, which at once would use up the limit.

const MOST_CHAT_ROOMS = 20;
/** Milliseconds between two requests, where older counters show meanwhile. */
const PACE = 250;

type Batch = (stillWanted: () => boolean) => Promise<ServerResponse>;

const ofResidents =
  (ids: Id[]): Batch =>
  async (stillWanted) => {
    const answer = await dashboardApi.getChatRooms(ids);
    if (answer.ok && stillWanted())
      dispatch(chatRoomActions.setResidentChatRooms({ ...getState().chatRoom.residentChatRooms, ...answer.data }));
    return answer;
  };

const ofRooms =
  (ids: Id[]): Batch =>
  async (stillWanted) => {
    const answer = await dashboardApi.getRoomChatRooms(ids);
    if (answer.ok && stillWanted())
      dispatch(chatRoomActions.setRoomChatRooms({ ...getState().chatRoom.roomChatRooms, ...answer.data }));
    return answer;
  };

async function readAll(batches: readonly Batch[], pace: number, stillWanted: () => boolean, failures = 1) {
  const missing: Batch[] = [];
  const underWay: Promise<unknown>[] = [];
  for (const batch of batches) {
    if (pace) await wait(pace).then(whenLookedAt);
    if (!stillWanted()) return;
    underWay.push(batch(stillWanted).then((answer) => mayComeYet(answer) && missing.push(batch)));
  }
  await Promise.all(underWay);
  if (missing.length) void restAfter(failures).then(() => readAll(missing, PACE, stillWanted, failures + 1));
}

const start = newestOnly();

/** Loads the counters of the residents' chats, and of missed calls from rooms where nobody lives. */
export function getChatRoomData(residents: readonly { id: Id }[], emptyRooms: readonly { id: Id }[] = []) {
  const { residentChatRooms, roomChatRooms } = getState().chatRoom;
  const isFirst = Object.keys({ ...residentChatRooms, ...roomChatRooms }).length === 0;
  const batchesOf = (list: readonly { id: Id }[]) =>
    inBatches(
      list.map(({ id }) => id),
      MOST_CHAT_ROOMS,
    );
  const batches = [...batchesOf(residents).map(ofResidents), ...batchesOf(emptyRooms).map(ofRooms)];
  return readAll(batches, isFirst ? 0 : PACE, start());
}

/** Loads the counters of one chat anew: the server knows what this phone hasn't heard. */
export async function readCounters(chatRoomId: Id) {
  const { chatRoomResidentMap, roomChatRooms } = getState().chatRoom;
  const residents = chatRoomResidentMap[chatRoomId];
  const rooms = Object.keys(roomChatRooms).filter((id) => sameId(roomChatRooms[id]?.id, chatRoomId));
  if (residents) await ofResidents(residents)(rememberAsker());
  else if (rooms.length) await ofRooms(rooms)(rememberAsker());
}

/** Loads the counters of a chat room that came into being with the resident's first message. */
export async function meetChatRoom(residentId: Id | undefined) {
  const { chatRoom, resident } = getState();
  const met = resident.residents.find(({ id }) => sameId(id, residentId));
  if (met && !chatRoom.residentChatRooms[met.id]?.id) await ofResidents([met.id])(rememberAsker());
}
