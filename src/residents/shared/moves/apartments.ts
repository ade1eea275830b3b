import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { roomApi } from '@/core/api/roomApi';
import { type Failure, isUncertain, type ServerResponse, settled } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident, Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';
import { wait } from '@/core/time/wait';

import { askToReplace } from './askToReplace';

/** Where nobody's apartment is. */
export const NO_ROOM = '0';

async function livesIn(residentId: Id, roomId: Id) {
  const now = await residentApi.getInfo(residentId);
  return now.ok && sameId(now.data.room_id, roomId);
}

/** Moves a resident; when the answer is lost, where they live now tells what became of it. Gives the answer that failed. */
export async function failureToMove(residentId: Id, roomId: Id) {
  const answer = await settled(await residentApi.updateRoom(residentId, roomId), () => livesIn(residentId, roomId));
  return answer.ok ? undefined : answer;
}

const moveResident = async (residentId: Id, roomId: Id) => !(await failureToMove(residentId, roomId));

/** Tells every phone of the community that a resident lives in no apartment any more. */
export const announceMoveOut = (residentId: Id, roomId: Id, community: Id) =>
  dispatch(
    socketActions.broadcastMessage({
      type: 'RESIDENT_UPDATED',
      community,
      payload: { resident_id: residentId, room_id: NO_ROOM, current_aptmt_id: roomId },
    }),
  );

/** Tries once more after a while: the network may have been gone for a moment. */
async function patiently(succeeds: () => Promise<boolean>) {
  if (await succeeds()) return true;
  await wait(PAUSE);
  return succeeds();
}
const PAUSE = 2000;

/** Whether somebody is back who couldn't be replaced. */
const letReturn = (residentId: Id, roomId: Id) => patiently(() => moveResident(residentId, roomId));

async function isEmpty(roomId: Id) {
  const living = await roomApi.getResidents(roomId);
  return living.ok && living.data.residents.length === 0;
}

/** Whether who left an apartment can have it back. When nobody answered to the next one's move, they may live there. */
const isStillFree = async (roomId: Id, failedMove: ServerResponse) =>
  !isUncertain(failedMove) || patiently(() => isEmpty(roomId));

export interface Vacated {
  /** Who lived there. No phone knows yet that they have left. */
  residentIds: Id[];
  /** Why somebody had to stay. */
  refused?: Failure;
  /** Who goes on living there. */
  staying: Resident[];
  /** By now others live there than the user was told, and the user has let them stay: nobody was moved. */
  declined: boolean;
  /** For when the new resident can't move in after all. Who can't return is announced as having left, and named. */
  putBack: (failedMove: ServerResponse) => Promise<string[]>;
}

const unread: Failure = { ok: false, reason: 'notSent', data: {} };

/**
 * Moves everybody out of an apartment who doesn't stay, and stops where the server refuses one. The user has agreed to that for
 * the residents who were named with the apartment: if others live there by now, the question comes again with their names.
 */
export async function vacate(
  room: Pick<Room, 'id' | 'number' | 'residents'>,
  next: Partial<LinkedResident>,
  stays: (resident: Resident) => boolean = () => false,
  community = selectedCommunity(),
): Promise<Vacated> {
  const roomId = room.id;
  const living = await roomApi.getResidents(roomId);
  const present = living.ok ? living.data.residents.filter(({ id }) => !sameId(id, next.id)) : [];
  const others = present.filter((one) => !stays(one));
  const names = others.flatMap(({ name }) => name || []);
  const declined = !names.every((name) => room.residents?.includes(name));
  // While the question stood, somebody may have moved again.
  if (declined && (await askToReplace(room, names.join(', '), next.name)))
    return vacate({ ...room, residents: names.join(', ') }, next, stays, community);
  const left: Resident[] = [];
  const putBack = async (failedMove: ServerResponse) => {
    const free = left.length > 0 && (refused !== undefined || (await isStillFree(roomId, failedMove)));
    const returned = await Promise.all(left.map(({ id }) => free && letReturn(id, roomId)));
    const homeless = left.filter((_, index) => !returned[index]);
    for (const { id } of homeless) announceMoveOut(id, roomId, community);
    return homeless.map(({ name = '' }) => name);
  };
  let refused = living.ok ? undefined : unread;
  for (const one of declined ? [] : others) {
    if (refused) break;
    refused = await failureToMove(one.id, NO_ROOM);
    // Without any answer they may have left all the same.
    const now = refused ? await residentApi.getInfo(one.id) : undefined;
    if (!now?.ok || !sameId(now.data.room_id, roomId)) left.push(one);
  }
  return { residentIds: left.map(({ id }) => id), refused, staying: present.filter(stays), declined, putBack };
}
