import { tellError } from '@/core/dialogs/tell';
import type { LinkedResident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import type { Cover } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';
import { atMost } from '@/core/time/atMost';

import { mayBeOnline } from './mayBeOnline';

/** Several requests follow one another, and nothing can be written before. */
const PATIENCE = 15_000;

/** The screen on which a way to the resident is pressed. */
export interface Host {
  cover: Cover;
  /** Says that the resident's TV box can't be reached, and what helps. */
  showOffline: () => void;
  /** Resolves when the chats with the resident are known: false when they can't be loaded. */
  chatsReady: () => Promise<boolean>;
}

/** Opens the chat with the resident, or the list when there are several. What one writes appears on the TV: that must be online. */
export async function openChat(resident: LinkedResident, host: Host) {
  const { cover, chatsReady, showOffline } = host;
  const isHere = rememberPlace();
  const online = await mayBeOnline(resident, host);
  if (online) await cover(atMost(chatsReady(), PATIENCE));
  if (!isHere()) return;
  if (!online) return showOffline();
  const [room, another] = getState().navigation.resident?.chatSelectorData?.chatRooms ?? [];
  if (!room) {
    // The list waits for chats, which wouldn't come.
    tellError('The messages can’t be loaded. Please try again later.');
    return;
  }
  const residentChatRoom = chatRoomSelector(getState(), resident.id);
  dispatch(navigationActions.setResident({ chatObj: { residentChatRoom, chatRoomId: residentChatRoom?.id } }));
  if (another) return navigateTo('RESIDENT_CHAT_THREAD');
  dispatch(navigationActions.setResident({ selectedChatRoom: room }));
  navigateTo('RESIDENT_CHAT', { chat_room_id: room.chat_room.id, screen: routeNames.RESIDENT_CHAT_INDEX });
}
