import { roomApi } from '@/core/api/roomApi';
import { isUncertain, type ServerResponse, settled } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';
import { getState } from '@/core/store/access';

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
        ({ id, type, number }) => !known.has(id) && type === fields.type && sameText(number, fields.number),
      )
    : undefined;
  return added ? { ok: true, data: { id: added.id } } : answer;
}

const sameText = (one: unknown, other: unknown) => String(one ?? '').trim() === String(other ?? '').trim();

/** Changes one. When the answer is lost, its record tells what became of it; of a picture it can't. */
export async function changeRoom(id: Id, { profile_picture, ...fields }: Fields): Promise<ServerResponse> {
  const answer = await roomApi.updateRoom({ room_id: id, ...fields, profile_picture }, true);
  if (!isUncertain(answer) || profile_picture) return answer;
  const now = await roomApi.roomDetails(id);
  const record: Record<string, unknown> = now.ok ? now.data : {};
  return now.ok && Object.entries(fields).every(([name, value]) => sameText(record[name], value)) ? now : answer;
}

/** The same for one that is deleted. */
export const deleteRoom = async (id: Id) =>
  settled(await roomApi.deleteRoom(id), async () => {
    const all = await roomApi.listRooms(getState().user.selectedCommunityId);
    return all.ok && !all.data.rooms.some((room) => sameId(room.id, id));
  });
