import type { Id } from '@/core/records/common';
import type { apmtSwitches } from '@/core/records/rooms';

/** A room that can be called, with its TV box. */
export type RoomEntry = apmtSwitches['facility_sub_room_switches'][number];

export const allRooms: RoomEntry = {
  facility_sub_room: { id: 'all_rooms', name: 'All rooms', type: 'Resident' },
  switch_ids: ['all'],
};

export const boxOf = (entry: RoomEntry | undefined): Id => entry?.switch_ids[0] ?? '';

/** The room saved with the chat; -1 stands for all of them. */
export const savedRoom = (rooms: readonly RoomEntry[], saved: Id | number | null) =>
  String(saved) === '-1'
    ? allRooms
    : [...rooms, allRooms].find(({ facility_sub_room: { id } }) => id === String(saved));
