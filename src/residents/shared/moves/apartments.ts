import { residentApi } from '@/core/api/residentApi';
import { roomApi } from '@/core/api/roomApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

/** Where nobody's apartment is. */
export const NO_ROOM = '0';

/** Whether a request may have been carried out although it counts as failed. */
export const isUncertain = (answer: ServerResponse) =>
  !answer.ok && (answer.reason === 'unanswered' || answer.reason === 'unreadable');

/** Moves a resident; when the answer is lost, where they live now tells what became of it. */
export async function moveResident(residentId: Id, roomId: Id) {
  const answer = await residentApi.updateRoom(residentId, roomId);
  if (!isUncertain(answer)) return answer.ok;
  const now = await residentApi.getInfo(residentId);
  return now.ok && sameId(now.data.room_id, roomId);
}

/** Tells every phone of the community that a resident lives in no apartment any more. */
export const announceMoveOut = (residentId: Id, roomId: Id) =>
  dispatch(
    socketActions.broadcastMessage({
      type: 'RESIDENT_UPDATED',
      payload: { resident_id: residentId, room_id: NO_ROOM, current_aptmt_id: roomId },
    }),
  );

export interface Vacated {
  /** Who lived there. No phone knows yet that they have left. */
  residentIds: Id[];
  /** For when the new resident can't move in after all. Who can't return is announced as having left. */
  putBack: () => Promise<void>;
}

/** Moves out everybody who lives in an apartment, but for one; nothing when somebody has to stay, and then all do. */
export async function vacate(roomId: Id, except?: Id): Promise<Vacated | undefined> {
  const living = await roomApi.getResidents(roomId);
  if (!living.ok) return undefined;
  const left: Id[] = [];
  const putBack = async () => {
    for (const id of left) if (!(await moveResident(id, roomId))) announceMoveOut(id, roomId);
  };
  for (const { id } of living.data.residents) {
    if (sameId(id, except)) continue;
    if (await moveResident(id, NO_ROOM)) {
      left.push(id);
      continue;
    }
    await putBack();
    return undefined;
  }
  return { residentIds: left, putBack };
}
