/*
 * Carries out the action of a pressed nudge button, in one of two ways. If the family has exactly
 * one resident and atHome knows the action, a trigger is set in the store; otherwise a screen is
 * opened through the actions table.
 */
import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { openCheckIn } from '@/daily_checkin/shared/openCheckIn';

import type { NudgeAction } from './nudges.logic';

/** The home of a family's only resident is open already and acts on what the store asks of it. */
const atHome: Partial<Record<NudgeAction, () => void>> = {
  video_call: () => dispatch(userActions.setTriggerVideoCall(true)),
  message: () => dispatch(userActions.setTriggerMessage(true)),
  photos: () => dispatch(userActions.setTriggerPhotos(true)),
};

/**
 * The Record type demands an entry for each NudgeAction, so a new action doesn't compile until it
 * has a target here.
 */
const actions: Record<NudgeAction, (resident_id: Id, chat_room_id: Id | undefined) => void> = {
  video_call: (resident_id) => navigateTo('RESIDENT_INDEX', { resident_id, video_call_nudge: true }),
  reminder: (resident_id) => navigateTo('RESIDENT_REMINDERS_SELECT_TYPE_V2', { resident_id }),
  daily_checkin: openCheckIn,
  user_feedback: (resident_id) => navigateTo('GENERAL_FEEDBACK', { resident_id }),
  stay_in_touch: (resident_id) => navigateTo('STAY_IN_TOUCH_DIY_SCREEN', { resident_id }),
  // Without a known chat room the resident's home opens instead; the same goes for photos.
  message: (resident_id, chat_room_id) =>
    chat_room_id
      ? navigateTo('RESIDENT_CHAT_INDEX', { resident_id, chat_room_id })
      : navigateTo('RESIDENT', { resident_id }),
  photos: (resident_id, chat_room_id) =>
    chat_room_id
      ? navigateTo('MANAGE_YOUR_PHOTOS', { resident_id, chat_room_id, action: 'add_photos' })
      : navigateTo('RESIDENT', { resident_id }),
};

export function followNudge(action: NudgeAction, residentId: Id) {
  const { resident, chatRoom } = getState();
  // With one resident, 'message' sets a trigger, but 'reminder' has no entry in atHome and still
  // navigates. With two residents both navigate.
  const only = resident.residents.length === 1 ? atHome[action] : undefined;
  if (only) only();
  else actions[action](residentId, chatRoom.residentChatRooms[residentId]?.id);
}
