import { type Id, sameId } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';
import { contains } from '@/core/text/contains';
import { sortFunc } from '@/core/text/naturalOrder';

export const apartmentsFor = (apartments: readonly Room[], search: string) =>
  apartments.filter(({ number }) => contains(number, search)).sort((a, b) => sortFunc(a.number, b.number));

interface Chosen {
  /** Chosen, or lived in as long as nothing else was chosen. */
  chosen: Id | undefined;
  /** Where the resident lives, while that is still the choice. */
  present: Id | undefined;
}

export function apartmentRow({ id, residents }: Room, { chosen, present }: Chosen) {
  const isChosen = sameId(id, chosen);
  const isPresent = sameId(id, present);
  return {
    who: isChosen ? 'Current Apt.' : residents || 'Empty',
    empty: !isChosen && !residents,
    link: isPresent ? 'Leave Apartment' : isChosen ? 'Deselect' : 'Select',
    warns: isPresent || isChosen,
  };
}
