import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { isUserAnAdmin } from '@/core/access/roles';
import { useAnswer } from '@/core/http/useAnswer';
import type { chatRoomInfo } from '@/core/records/chat';
import { isOpen, useOpenId } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { useMinutes } from '@/core/time/useMinutes';
import { loadChats } from '@/dashboard/shared/loadChats';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunBadge } from '@/ui/widgets/MirunBadge';

import { formatChatThreadName } from './chatThreadName';
import { activityLabel, byActivity } from './threads.logic';

/** The home beneath keeps the chats up to date; whoever comes faster than it has loaded them loads them here. */
function useThreads() {
  const {
    chatSelectorData,
    cntctId = '',
    callerId = '',
  } = useAppSelector(({ navigation }) => navigation.resident ?? {});
  const id = useOpenId();
  const admin = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  const rooms = chatSelectorData?.chatRooms;
  const load = useAnswer(async (again) => {
    if ((rooms && !again) || !id || (await loadChats(id, admin, () => isOpen(id))))
      return { ok: true as const, data: {} };
    return { ok: false as const, reason: 'notSent' as const, data: {} };
  }, id);
  return { rooms: rooms && byActivity(rooms), load, cntctId, callerId };
}

function openThread(room: chatRoomInfo) {
  dispatch(navigationActions.setResident({ selectedChatRoom: room }));
  navigateTo('RESIDENT_CHAT', { chat_room_id: room.chat_room.id, screen: routeNames.RESIDENT_CHAT_INDEX });
}

/** The chats with a resident, where there are several. */
export function ChatThreadScreen() {
  useEffect(() => () => void dispatch(navigationActions.setResident({ chatObj: null })), []);
  return (
    <Screen dark goBack headerTitle="Chat">
      <PageColumn style={styles.rows}>
        <ChatSelectorScreen onPress={openThread} />
      </PageColumn>
    </Screen>
  );
}

function ChatSelectorScreen({ onPress }: { onPress: (room: chatRoomInfo) => void }) {
  const { rooms, load, cntctId, callerId } = useThreads();
  const now = useMinutes().toMillis();
  if (!rooms?.length)
    return <LoadState load={load} failed="The messages can’t be loaded." empty="No chat to show" image="chat" />;
  return rooms.map((room) => {
    const { id, unread_messages: unread = 0, last_activity } = room.chat_room;
    return (
      <View key={id}>
        <LabelLinkField
          labelText={formatChatThreadName(room.contacts, cntctId, callerId) ?? ''}
          linkText={activityLabel(last_activity, now)}
          onPress={() => onPress(room)}
        />
        <MirunBadge count={unread} style={styles.badge} />
      </View>
    );
  });
}

const styles = StyleSheet.create({ rows: { gap: 12 }, badge: { position: 'absolute', top: -8, right: -4 } });
