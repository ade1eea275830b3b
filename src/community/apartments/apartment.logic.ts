import type { BusMap } from '@/core/bus/busMap';
import { type Id, sameId } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';

/** An apartment is named after its number. */
export const apartmentFields = (number: string) => ({ number, display_name: `Apartment ${number}` });

export const MOST_CHARACTERS = 6;

type Person = Pick<Resident, 'id' | 'name' | 'room_id'>;

/** What the server took of a changed apartment. */
export interface Taken {
  number: string;
  movedOut?: Person;
  movedIn?: Person;
}

/** What every phone of the community is told; `living`: who was known to live there before. */
export function roomUpdate(room_id: Id, { number, movedOut, movedIn }: Taken, living: readonly Person[]) {
  const staying = living.filter(({ id }) => !sameId(id, movedOut?.id) && !sameId(id, movedIn?.id));
  const update: BusMap['UPDATE_ROOM'] = {
    room_id,
    id: room_id,
    ...apartmentFields(number),
    aptmt_marked_empty: Boolean(movedOut && !movedIn),
  };
  if (movedOut) update.resident_removed_id = movedOut.id;
  if (movedIn) {
    update.residents = [...staying, movedIn].flatMap(({ name }) => name || []).join(', ');
    update.resident_id = movedIn.id;
    if (movedIn.room_id && movedIn.room_id !== '0') update.resident_prev_room_id = movedIn.room_id;
  }
  return update;
}
