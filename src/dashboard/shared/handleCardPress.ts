import { allows } from '@/core/access/allows';
import { sameId } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { getState } from '@/core/store/access';
import { apmtWarningSelector } from '@/core/store/room';

import type { dashboardCard } from './cards.logic';

/** What of a card was pressed; the empty text is the card itself. */
export type PressSource = '' | 'unreadBadge' | 'assistReq';

/** Opens what belongs to the card. `offlineToo`: the chat opens whether or not the apartment's TV boxes are online. */
export function handleCardPress(
  { type, room_id, res_id = '' }: dashboardCard,
  source: PressSource,
  offlineToo = false,
) {
  const { room, chatRoom, user } = getState();
  if (type !== 'resident') {
    const found = room.apmts.find(({ id }) => sameId(id, room_id));
    if (found) navigateTo('ROOMS', { room_id: found.id, room_number: found.number });
    return;
  }
  const chat = chatRoom.residentChatRooms[res_id];
  const reachable = offlineToo || apmtWarningSelector(room, room_id, []).is_online === true;
  if (source === 'assistReq' && allows({ role: 'assist_request' }, user))
    navigateTo('RESIDENTS_ASSISTS', { resident_id: res_id });
  else if (
    source === 'unreadBadge' &&
    chat?.missed_video_calls === 0 &&
    reachable &&
    allows({ module: 'Chat' }, user)
  ) {
    navigateTo('RESIDENT_CHAT_INDEX', { resident_id: res_id, chat_room_id: chat.id });
  } else navigateTo('RESIDENT', { resident_id: res_id });
}
