import { View } from 'react-native';

import { chatApi } from '@/core/api/chatApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { chatRoomInfo } from '@/core/records/chat';
import type { Id } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import { LoadState } from '@/ui/widgets/LoadState';

import type { ChatCtx } from './ChatContext';
import { ChatHeader } from './ChatHeader';
import { ChatRoom } from './ChatRoom';

export interface ChatScreenProps {
  ctx: ChatCtx;
  /** All but groups bring it. */
  chatRoom?: chatRoomInfo;
  group_id?: Id;
  groupObj?: Group;
  /** The title; of an assist request the line under it. */
  name: string;
  resident_id?: Id;
  /** The user's own chat contact; asked for if not given. */
  myProfileId?: Id;
  /** The user acts as one of the staff. */
  admin?: boolean;
  /** "room": an assist request that belongs to the apartment. */
  requestType?: 'resident' | 'room';
  origin_room_number?: string;
  /** A resolved request: its chat is only read. */
  isChatRoomInactive?: boolean;
  /** Raised for an apartment, from another one: no resident takes part. */
  isNoResidentModeActive?: boolean;
  hideProfilePic?: boolean;
  markGroupMsgRead?: (groupId: Id) => void;
  /** Called with the chat room when the user has written. */
  readCallbackRequest?: (chatRoomId: Id) => void;
  onRequestCallbackPress?: () => void;
}

/** Any chat: with a resident, about an assist request, or of a group. It fills the screen that mounts it. */
export function ChatScreen(props: ChatScreenProps) {
  const { chatRoom, group_id } = props;
  if (chatRoom) return <ChatRoom key={chatRoom.chat_room.id} {...props} room={chatRoom} />;
  return group_id ? <GroupChat key={group_id} {...props} group_id={group_id} /> : null;
}

async function loadGroupRoom(groupId: Id) {
  const answer = await chatApi.getGroupRoom([groupId], true);
  const room = answer.ok ? answer.data[groupId] : undefined;
  return answer.ok && !room?.chat_room ? { ok: false as const, reason: 'unreadable' as const, data: {} } : answer;
}

function GroupChat(props: ChatScreenProps & { group_id: Id }) {
  const { group_id, name } = props;
  const { data, ...load } = useAnswer(() => loadGroupRoom(group_id), group_id);
  const room = data?.[group_id];
  if (room?.chat_room)
    return <ChatRoom {...props} room={{ chat_room: room.chat_room, contacts: room.contacts ?? [] }} />;
  return (
    <>
      <ChatHeader title={name} />
      <View style={{ paddingHorizontal: 16 }}>
        <LoadState load={load} failed="Error retrieving the chat room for group." />
      </View>
    </>
  );
}
