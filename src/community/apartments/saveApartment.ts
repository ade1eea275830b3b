import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { type Id, sameId } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { dispatch, getState } from '@/core/store/access';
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
  // A resident whom a colleague has moved meanwhile keeps the new apartment.
  const now = current && (await residentApi.getInfo(current.id));
  if (current && (!now?.ok || sameId(now.data.room_id, roomId))) {
    failure = await failureToMove(current.id, NO_ROOM);
    if (!failure) taken.movedOut = current;
  }
  if (selected && !failure) {
    failure = await failureToMove(selected.id, roomId);
    if (!failure) taken.movedIn = selected;
    else if (taken.movedOut && (await isStillFree(roomId, failure)) && (await letReturn(taken.movedOut.id, roomId)))
      delete taken.movedOut;
  }
  return { taken, failure };
}

/** Saves an apartment's number and who lives there, tells every phone what the server took of it, and gives what failed. */
export async function saveApartment(change: Change) {
  const { room, number, current, selected } = change;
  // When the answer comes, another community may be selected, whose lists hold neither this apartment nor its residents.
  const community = selectedCommunity();
  const { resident, room: rooms } = getState();
  const living = resident.residents.filter(({ room_id }) => sameId(room_id, room.id));
  const before = apmtDetailSelector(rooms, room.id)?.number ?? '';
  const { taken, failure: refusedMove } =
    current?.id === selected?.id ? { taken: {}, failure: undefined } : await exchange(room.id, change);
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
