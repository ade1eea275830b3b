import { chatApi } from '@/core/api/chatApi';
import { log } from '@/core/logging/log';
import type { chatRoomInfo } from '@/core/records/chat';
import type { Id } from '@/core/records/common';
import { sentIn } from '@/core/records/leaveOut';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomActions } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';

const PAGE = 10;
const isPrivate = ({ chat_room }: chatRoomInfo) => chat_room.type === 'Private';

/** Nothing when not even the first page came. */
async function fetchRecent(contactId: Id) {
  const rooms: chatRoomInfo[] = [];
  for (let pageNo = 1; ; pageNo += 1) {
    const answer = await chatApi.getRecentsV4({ pageNo, contactIds: contactId });
    if (!answer.ok) {
      log.debug(`Get recent chats api failed on page ${pageNo} for contact id ${contactId}`, answer.data);
      return pageNo > 1 ? rooms : undefined;
    }
    const page = answer.data.chat_rooms;
    rooms.push(...page);
    if (sentIn(page) < PAGE) return rooms;
  }
}

/** The server makes the room when there is none. */
async function fetchPrivateRoom(contactId: Id) {
  const room = await chatApi.getResidentRoom([contactId]);
  if (!room.ok) log.debug('Failed to init chat');
  const members = room.ok ? await chatApi.getMembers(room.data.id) : undefined;
  if (members && !members.ok) log.debug('Failed to get chat room');
  return members?.ok && isPrivate(members.data) ? members.data : undefined;
}

type ContactAnswer = Awaited<ReturnType<typeof chatApi.getRelativeContact>>;

/** The two who talk: the user (`callerId`) and the resident (`cntctId`). Each is kept as soon as it is known. */
async function findContacts(residentId: Id, staff: boolean, stillOpen: () => boolean) {
  const { callerId, cntctId } = getState().navigation.resident ?? {};
  const find = async (who: 'callerId' | 'cntctId', request: Promise<ContactAnswer>) => {
    const answer = await request;
    if (!answer.ok || !answer.data.id) log.debug('Error retrieving the chat contact', who);
    else if (stillOpen()) dispatch(navigationActions.setResident({ [who]: answer.data.id }));
  };
  await Promise.all([
    callerId || find('callerId', chatApi.getProfile()),
    cntctId || find('cntctId', staff ? chatApi.getResidentContact(residentId) : chatApi.getRelativeContact(residentId)),
  ]);
}

/** The badges of a resident with whom nobody had talked yet don't know of the room that was just made. */
function noteRoom(residentId: Id, { id, unread_messages, missed_callback_requests }: chatRoomInfo['chat_room']) {
  const { residentChatRooms } = getState().chatRoom;
  const counters = residentChatRooms[residentId];
  if (counters?.id) return;
  const room = { ...counters, id, unread_messages, missed_callback_requests };
  dispatch(chatRoomActions.setResidentChatRooms({ ...residentChatRooms, [residentId]: room }));
}

/** Puts the chats with the open resident into the store, where the chat screens read them. Tells whether it could. */
export async function loadChats(residentId: Id, staff: boolean, stillOpen: () => boolean) {
  await findContacts(residentId, staff, stillOpen);
  if (!stillOpen()) return false;
  const { callerId, cntctId, chatSelectorData } = getState().navigation.resident ?? {};
  if (!callerId || !cntctId) return false;

  const chatRooms = (await fetchRecent(cntctId)) ?? chatSelectorData?.chatRooms ?? [];
  const own = chatRooms.find(isPrivate) ?? (await fetchPrivateRoom(cntctId));
  if (!own || !stillOpen()) return false;
  noteRoom(residentId, own.chat_room);
  dispatch(
    navigationActions.setResident({
      chatroom_id: own.chat_room.id,
      chatSelectorData: {
        chatRooms: chatRooms.includes(own) ? chatRooms : [...chatRooms, own],
        loggedInUserId: callerId,
        selectedUserId: cntctId,
      },
    }),
  );
  return true;
}
