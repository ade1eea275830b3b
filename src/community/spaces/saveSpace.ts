import { selectedCommunity } from '@/core/api/request';
import { roomApi } from '@/core/api/roomApi';
import { tellFailure } from '@/core/dialogs/tell';
import type { Id, Picture } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

import { changeRoom } from '../room/roomRequests';
import type { SpaceChanges } from './space.logic';

export const FAILED = 'Unable to update room details.';

/** The address at which every phone finds a new picture; what was picked lies on this one alone. */
export async function storedPicture(id: Id): Promise<{ profile_picture?: Picture | null }> {
  const answer = await roomApi.roomDetails(id);
  return answer.ok ? { profile_picture: answer.data.profile_picture } : {};
}

/** Saves what was changed of a community space and tells the other phones. */
export async function saveSpace(id: Id, { profile_picture, ...fields }: SpaceChanges) {
  const community = selectedCommunity();
  const answer = await changeRoom(id, { ...fields, profile_picture });
  if (!answer.ok) {
    tellFailure(answer, answer.data.error ?? FAILED);
    return answer;
  }
  const payload = { room_id: id, id, ...fields, ...(profile_picture && (await storedPicture(id))) };
  dispatch(socketActions.broadcastMessage({ type: 'UPDATE_ROOM', payload, community }));
  return answer;
}
