import { selectedCommunity } from '@/core/api/request';
import { type Failure, isUncertain } from '@/core/http/serverResponse';
import { sameId } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { dispatch, getState } from '@/core/store/access';
import { residentSelector } from '@/core/store/resident';
import { apmtDetailSelector } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';
import { fetchResRooms } from '@/dashboard/shared/loadDashboard';
import { readRecord } from '@/residents/shared/changeRecord';
import { announceMoveOut, failureToMove, vacate } from '@/residents/shared/moves/apartments';

import { changeRoom } from '../room/roomRequests';
import { apartmentFields, type Moves, roomUpdate } from './apartment.logic';

export interface Choice {
  /** Who shall live there; null: nobody. */
  resident: Resident | null;
  /** Who lived there as the user saw it: the first gives way, the others stay. */
  before: readonly Resident[];
}

interface Change {
  room: Pick<Room, 'id' | 'number'>;
  number: string;
  /** Missing when only the number is changed. */
  choice?: Choice;
}

interface Outcome {
  failure?: Failure;
  /** Others live there by now, and the user has let them stay: nothing was saved. */
  declined?: boolean;
  /** Who had to leave and couldn't return. */
  homeless?: string[];
}

/** Who can't move in leaves the apartment to whoever lived there. A colleague may have moved any of them meanwhile. */
async function exchange(room: Change['room'], { resident, before }: Choice): Promise<Outcome & { moves?: Moves }> {
  const [current, ...others] = before;
  const { declined, refused, residentIds, staying, putBack } = await vacate(
    { ...room, residents: current?.name },
    resident ?? {},
    ({ id }) => (resident ? others.some((other) => sameId(other.id, id)) : !sameId(id, current?.id)),
  );
  if (declined) return { declined };
  const failure = refused ?? (resident ? await failureToMove(resident.id, room.id) : undefined);
  if (failure) return { failure, homeless: await putBack(failure) };
  // Who lives elsewhere by now keeps that apartment.
  if (current && !residentIds.some((id) => sameId(id, current.id))) await readRecord(current.id);
  // From where they live by now.
  const movedIn = resident && (residentSelector(getState().resident, resident.id) ?? resident);
  return { moves: { movedOut: residentIds, movedIn, staying } };
}

/** Saves an apartment's number and who lives there, and tells every phone what the server took of it. */
export async function saveApartment({ room, number, choice }: Change): Promise<Outcome> {
  // When the answer comes, another community may be selected, whose lists hold neither this apartment nor its residents.
  const community = selectedCommunity();
  const before = apmtDetailSelector(getState().room, room.id)?.number ?? '';
  const { moves, ...outcome }: Awaited<ReturnType<typeof exchange>> = choice ? await exchange(room, choice) : {};
  if (outcome.declined || (outcome.failure && isUncertain(outcome.failure))) void fetchResRooms();
  if (outcome.declined) return outcome;
  const answer = number === room.number ? undefined : await changeRoom(room.id, apartmentFields(number));
  const failure = outcome.failure ?? (answer?.ok === false ? answer : undefined);

  if (!failure || answer?.ok || moves) {
    const held = answer?.ok ? number : (apmtDetailSelector(getState().room, room.id)?.number ?? before);
    for (const id of moves?.movedOut.slice(1) ?? []) announceMoveOut(id, room.id, community);
    const payload = roomUpdate(room.id, held, moves);
    dispatch(socketActions.broadcastMessage({ type: 'UPDATE_ROOM', payload, community }));
  }
  return { ...outcome, failure };
}
