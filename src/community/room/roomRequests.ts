import { roomApi } from '@/core/api/roomApi';
import { createOnce } from '@/core/http/createOnce';
import { isUncertain, settled } from '@/core/http/serverResponse';
import { type Id, sameText } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';
import { dispatch } from '@/core/store/access';
import { roomActions } from '@/core/store/room';

type Fields = Parameters<typeof roomApi.updateRoom>[0];
type NewRoom = Fields & Pick<Room, 'type'> & { number: string; display_name: string; facility_id: Id };

/** Adds an apartment or community space, once. `key` is the form's own. */
export function addRoom(key: string, { type, facility_id, ...fields }: NewRoom) {
  return createOnce<Room>({
    key,
    create: () => roomApi.updateRoom({ room_id: '', ...fields, type, facility_id }, false),
    async list() {
      const all = await roomApi.listRooms(facility_id);
      return all.ok ? { ok: true, data: all.data.rooms } : all;
    },
    isSent: ({ type: kind, number, display_name }) =>
      kind === type && sameText(number, fields.number) && sameText(display_name, fields.display_name),
    change: ({ id }) => roomApi.updateRoom({ room_id: id, ...fields }, true),
  });
}

/** Changes one. When nobody answers, the app shows it as the server has it then. */
export async function changeRoom(id: Id, fields: Fields) {
  const answer = await roomApi.updateRoom({ room_id: id, ...fields }, true);
  const now = isUncertain(answer) ? await roomApi.roomDetails(id) : undefined;
  if (now?.ok) dispatch(roomActions.patchApmts({ id, data: now.data }));
  return answer;
}

export const deleteRoom = async (id: Id) =>
  settled(await roomApi.deleteRoom(id), async () => (await roomApi.roomDetails(id)).status === 404);
