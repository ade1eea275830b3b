import { roomApi } from '@/core/api/roomApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';
import { getState } from '@/core/store/access';
import { isUncertain } from '@/residents/shared/moves/apartments';

type Fields = Parameters<typeof roomApi.updateRoom>[0];
type NewRoom = Fields & Pick<Room, 'type'> & { number: string; facility_id: Id };

/** Adds an apartment or community space and gives its id. When the answer is lost, the community's rooms tell it. */
export async function addRoom(fields: NewRoom): Promise<ServerResponse<{ id?: Id | number }>> {
  const known = new Set(getState().room.apmts.map(({ id }) => id));
  const answer = await roomApi.updateRoom({ room_id: '', ...fields }, false);
  if (!isUncertain(answer)) return answer;
  const all = await roomApi.listRooms(fields.facility_id);
  const added = all.ok
    ? all.data.rooms.find(
        ({ id, type, number }) => !known.has(id) && type === fields.type && number?.trim() === fields.number.trim(),
      )
    : undefined;
  return added ? { ok: true, data: { id: added.id } } : answer;
}

/** The same for one that is deleted. */
export async function deleteRoom(id: Id): Promise<ServerResponse> {
  const answer = await roomApi.deleteRoom(id);
  if (!isUncertain(answer)) return answer;
  const all = await roomApi.listRooms(getState().user.selectedCommunityId);
  const gone = all.ok && !all.data.rooms.some((room) => sameId(room.id, id));
  return gone ? { ok: true, data: {} } : answer;
}
