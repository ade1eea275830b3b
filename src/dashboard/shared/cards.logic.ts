import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { sortFunc } from '@/core/text/naturalOrder';

/** An entry of the dashboards: a resident, an empty apartment or a community space. */
export interface dashboardCard {
  type: 'resident' | 'apartment' | 'community_space';
  display_lbl?: string;
  display_name?: string;
  profile_pic?: string | null;
  room_id: Id;
  res_id?: Id;
  unresolved_assist_requests?: number;
}

export type RoomsById = Readonly<Record<Id, Room>>;

export const cardKey = ({ type, res_id, room_id }: dashboardCard) => `${type}_${res_id ?? room_id}`;

export const hasNoApartment = ({ room_id }: Pick<LinkedResident, 'room_id'>) => sameId(room_id, '0');

export const residentCard = (resident: LinkedResident): dashboardCard => ({
  type: 'resident',
  display_name: resident.name,
  profile_pic: resident.profile_picture?.url,
  room_id: resident.room_id ?? '',
  res_id: resident.id,
  unresolved_assist_requests: resident.unresolved_assist_requests,
});

const roomCard = ({ id, type, display_name, profile_picture }: Room): dashboardCard => ({
  type: type === 'Community' ? 'community_space' : 'apartment',
  display_name,
  profile_pic: profile_picture?.url,
  room_id: id,
});

/** Staff see apartment numbers and also the rooms where nobody lives; family users see their residents by nickname. */
export function buildCards(
  residents: readonly LinkedResident[],
  rooms: readonly Room[],
  roomsById: RoomsById,
  staff: boolean,
) {
  const housed = residents.filter((resident) => !hasNoApartment(resident));
  const homes = new Set(housed.map(({ room_id }) => String(room_id)));
  if (!staff) {
    return housed.map((resident) => ({
      ...residentCard(resident),
      display_lbl: resident.nick_name || resident.name,
      display_name: '',
    }));
  }
  return [
    ...housed.map((resident) => ({
      ...residentCard(resident),
      display_lbl: roomsById[resident.room_id ?? '']?.number,
    })),
    ...rooms
      // `residents` holds names: it is also empty where the only resident has none.
      .filter(
        ({ id, type, residents: names }) =>
          type === 'Community' || (type === 'Resident' && !names && !homes.has(String(id))),
      )
      .map(roomCard),
  ];
}

/** By apartment number, then the community spaces by name; residents of one apartment keep their order. */
export const sortCards = (cards: readonly dashboardCard[], roomsById: RoomsById) =>
  [...cards].sort((a, b) => {
    const spaces = Number(a.type === 'community_space') - Number(b.type === 'community_space');
    if (spaces) return spaces;
    return a.type === 'community_space'
      ? sortFunc(a.display_name, b.display_name)
      : sortFunc(roomsById[a.room_id]?.number, roomsById[b.room_id]?.number);
  });
