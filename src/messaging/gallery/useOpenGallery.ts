import type { Id } from '@/core/records/common';
import { useOpenId } from '@/core/residents/openRecord';
import { useAppSelector } from '@/core/store/appStore';
import { chatRoomSelector } from '@/core/store/chatRoom';

/** The resident whose screens are open, the chat that their photos go to, and who the user is in it. */
export function useOpenGallery() {
  const residentId: Id = useOpenId();
  const chatRoomId: Id = useAppSelector((state) => {
    const { chatObj, chatSelectorData } = state.navigation.resident ?? {};
    const own = chatSelectorData?.chatRooms.find(({ chat_room }) => chat_room.type === 'Private');
    return chatObj?.chatRoomId ?? chatRoomSelector(state, residentId)?.id ?? own?.chat_room.id ?? '';
  });
  const userChatId = useAppSelector(({ user }) => user.chatProfile?.id);
  return { residentId, chatRoomId, userChatId };
}
