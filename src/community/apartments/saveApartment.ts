import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { type Id, sameId } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { apmtDetailSelector } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';
import { failureToMove, isStillFree, letReturn, NO_ROOM } from '@/residents/shared/moves/apartments';

import { changeRoom } from '../room/roomRequests';
import { apartmentFields, roomUpdate, type Taken } from './apartment.logic';

interface Change {
  room: Pick<Room, 'id' | 'number'>;
  number: string;
  /** Who lives there, and who shall. */
  current?: Resident;
  selected?: Resident;
}

type Failure = Awaited<ReturnType<typeof failureToMove>>;

/** Who can't move in leaves the apartment to whoever lived there. */
async function exchange(roomId: Id, { current, selected }: Change) {
  const taken: Omit<Taken, 'number'> = {};
  let failure: Failure;
  if (current) {
    failure = await failureToMove(current.id, NO_ROOM);
    if (!failure) taken.movedOut = current;
  }
  if (selected && !failure) {
    failure = await failureToMove(selected.id, roomId);
    if (!failure) taken.movedIn = selected;
    else if (current && (await isStillFree(roomId, failure)) && (await letReturn(current.id, roomId)))
      delete taken.movedOut;
  }
  return { taken, failure };
}

/** Whether a colleague has moved a resident meanwhile. Such a resident keeps the new apartment. */
async function hasLeft(residentId: Id, roomId: Id) {
  const now = await residentApi.getInfo(residentId);
  if (!now.ok || sameId(now.data.room_id, roomId)) return false;
  dispatch(residentActions.patchResident({ id: residentId, data: now.data }));
  return true;
}

/** Saves an apartment's number and who lives there, tells every phone what the server took of it, and gives what failed. */
export async function saveApartment(change: Change) {
  const { room, number, current, selected } = change;
  // When the answer comes, another community may be selected, whose lists hold neither this apartment nor its residents.
  const community = selectedCommunity();
  const { resident, room: rooms } = getState();
  const known = resident.residents.filter(({ room_id }) => sameId(room_id, room.id));
  const before = apmtDetailSelector(rooms, room.id)?.number ?? '';
  const exchanges = current?.id !== selected?.id;
  const gone = exchanges && current && (await hasLeft(current.id, room.id)) ? current : undefined;
  const living = known.filter(({ id }) => id !== gone?.id);
  const { taken, failure: refusedMove } = exchanges
    ? await exchange(room.id, { ...change, current: gone ? undefined : current })
    : { taken: {}, failure: undefined };
  const renames = number !== room.number;
  const answer = renames ? await changeRoom(room.id, apartmentFields(number)) : undefined;
  const renamed = answer?.ok ?? false;
  const failure = refusedMove ?? (answer?.ok === false ? answer : undefined);

  if (!failure || renamed || taken.movedOut || taken.movedIn) {
    const held = renamed ? number : (apmtDetailSelector(getState().room, room.id)?.number ?? before);
    const payload = roomUpdate(room.id, { ...taken, number: held }, living);
    dispatch(socketActions.broadcastMessage({ type: 'UPDATE_ROOM', payload, community }));
  }
  return failure;
}
