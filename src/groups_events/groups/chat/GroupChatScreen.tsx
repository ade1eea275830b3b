import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { groupChRoomIdToGrpIdSelector } from '@/core/store/chatRoom';
import { ChatScreen } from '@/messaging/shared/chat/ChatScreen';
import { Screen } from '@/ui/frames/Screen';

import { loadGroups } from '../../shared/loadGroups';
import { categoryOf } from '../editor/kinds';
import { loadUnread, markRead } from '../list/unread';
import { NoGroup } from '../NoGroup';
import { useGroup } from '../useGroup';

async function loadChats() {
  const answer = await loadGroups();
  await loadUnread();
  return answer;
}

/** The chat with everybody in a group. */
export function GroupChatScreen() {
  const { grpId, chRoomId } = useRouteParams('GROUP_CHAT_SCREEN');
  // Pushes name the chat room alone.
  const id = useAppSelector(({ chatRoom }) =>
    chRoomId === undefined ? grpId : groupChRoomIdToGrpIdSelector(chatRoom, chRoomId),
  );
  const { group, load } = useGroup(id, loadChats);
  // A link may name no group at all: then it means the list.
  const navigation = useNavigation();
  const namesNone = grpId === undefined && chRoomId === undefined;
  useEffect(() => {
    if (namesNone) navigation.goBack();
  }, [namesNone, navigation]);
  // The address names the group, which a reload opens again.
  useEffect(() => {
    if (id !== grpId) navigation.setParams({ grpId: id } as never);
  }, [id, grpId, navigation]);
  // What was read there is counted by the server.
  useEffect(() => () => void loadUnread(), []);
  if (!group) return <NoGroup load={load} />;
  return (
    <Screen dark hideHeader disableSV containerStyle={{ maxWidth: '100%' }}>
      <ChatScreen
        admin
        ctx="group"
        group_id={group.id}
        groupObj={group}
        name={group.name ?? ''}
        hideProfilePic={categoryOf(group) === 'private'}
        markGroupMsgRead={markRead}
      />
    </Screen>
  );
}
