import { roomApi } from '@/core/api/roomApi';
import { tellError } from '@/core/dialogs/tell';
import type { Id, Picture } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

import { changeRoom } from '../room/roomRequests';
import { missingIn, type SpaceForm, type SpacePreference } from './space.logic';

export const FAILED = 'Unable to update room details.';

/** The address at which every phone finds a new picture; what was picked lies on this one alone. */
export async function storedPicture(id: Id): Promise<{ profile_picture?: Picture | null }> {
  const answer = await roomApi.roomDetails(id);
  return answer.ok ? { profile_picture: answer.data.profile_picture } : {};
}

/** Saves a community space and tells the other phones. */
export async function saveSpace(
  id: Id,
  { profile_picture, ...typed }: SpaceForm,
  preferences: readonly SpacePreference[],
) {
  const missing = missingIn({ profile_picture, ...typed });
  if (missing) return tellError(missing);
  const fields = { ...typed, type: 'Community', notification_preferences: preferences.join(',') } as const;
  const answer = await changeRoom(id, { ...fields, profile_picture });
  if (!answer.ok) return tellError(answer.data.error ?? FAILED);
  const payload = { room_id: id, id, ...fields, ...(profile_picture && (await storedPicture(id))) };
  return dispatch(socketActions.broadcastMessage({ type: 'UPDATE_ROOM', payload }));
}
