import type { BusMap } from '@/core/bus/busMap';
import type { Id } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';

/** An apartment is named after its number. */
export const apartmentFields = (number: string) => ({ number, display_name: `Apartment ${number}` });

export const MOST_CHARACTERS = 6;

type Person = Pick<Resident, 'id' | 'name' | 'room_id'>;

/** Who has moved out of an apartment and into it, and who goes on living there. */
export interface Moves {
  movedOut: readonly Id[];
  movedIn: Person | null;
  staying: readonly Person[];
}

/** What every phone of the community is told. */
export function roomUpdate(room_id: Id, number: string, moves?: Moves) {
  const { movedOut: [removed] = [], movedIn, staying = [] } = moves ?? {};
  const update: BusMap['UPDATE_ROOM'] = {
    room_id,
    id: room_id,
    ...apartmentFields(number),
    aptmt_marked_empty: Boolean(removed && !movedIn),
  };
  if (removed) update.resident_removed_id = removed;
  if (movedIn) {
    update.residents = [...staying, movedIn].flatMap(({ name }) => name || []).join(', ');
    update.resident_id = movedIn.id;
    if (movedIn.room_id && movedIn.room_id !== '0') update.resident_prev_room_id = movedIn.room_id;
  }
  return update;
}
