import { selectedCommunity } from '@/core/api/request';
import { roomApi } from '@/core/api/roomApi';
import { tellFailure } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import type { Id, Picture } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

import { changeRoom } from '../room/roomRequests';
import { formOf, missingIn, preferencesOf, requestOf, type SavedSpace, savedSpace } from './space.logic';

export const FAILED = 'Unable to update room details.';

/** The address at which every phone finds a new picture; what was picked lies on this one alone. */
export async function storedPicture(id: Id): Promise<{ profile_picture?: Picture | null }> {
  const answer = await roomApi.roomDetails(id);
  return answer.ok ? { profile_picture: answer.data.profile_picture } : {};
}

export const editsOfSpace = (room: Room) => {
  const saved = (now: Room) => savedSpace(formOf(now), preferencesOf(now));
  return editsOf(saved(room), async () => mapAnswer(await roomApi.roomDetails(room.id), saved));
};

/** Saves what was changed of a community space and tells the other phones. */
export async function saveSpace(id: Id, edits: ReturnType<typeof editsOfSpace>, space: SavedSpace) {
  if (!edits.isChanged(space)) return undefined;
  const community = selectedCommunity();
  let sent: ReturnType<typeof requestOf> = {};
  const answer = await edits.saveWhole(space, async (whole, changes): Promise<ServerResponse> => {
    // A space that never had a number can still get other notifications, and a colleague may have given it one.
    const named = 'display_name' in changes || 'number' in changes;
    const error = named ? missingIn(whole) : undefined;
    if (error) return { ok: false, reason: 'notSent', data: { error } };
    sent = requestOf(whole, changes);
    return changeRoom(id, sent);
  });
  if (!answer.ok) return tellFailure(answer, answer.data.error ?? FAILED);
  const { profile_picture, ...fields } = sent;
  const payload = { room_id: id, id, ...fields, ...(profile_picture && (await storedPicture(id))) };
  return dispatch(socketActions.broadcastMessage({ type: 'UPDATE_ROOM', payload, community }));
}
