import { useEffect, useState } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { chatApi } from '@/core/api/chatApi';
import { selectedCommunity } from '@/core/api/request';
import { meetChatRoom } from '@/core/community/chatCounters';
import { mayComeYet, type ServerResponse } from '@/core/http/serverResponse';
import { useAnswerOnce } from '@/core/http/useAnswer';
import type { chatRoomInfo } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { openIdSelector, useOpenRecord } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { useInView } from '@/core/routes/useInView';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';
import { residentOf } from '@/core/store/resident';
import { socketActions } from '@/core/store/socket';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { ChatScreen } from '../shared/chat/ChatScreen';
import { formatChatThreadName } from './chatThreadName';

const open = () => getState().navigation.resident;

/** A link may name anybody's chat. Who lives together can share a room that names only one of them. */
async function isWith(residentId: Id, { chat_room, contacts }: chatRoomInfo) {
  if (contacts.some(({ id }) => sameId(residentOf(id), residentId))) return true;
  await meetChatRoom(residentId);
  return sameId(chatRoomSelector(getState(), residentId)?.id, chat_room.id);
}

/**
 * The room that was chosen for this route, else as the server knows it. One that can't be opened, or isn't the resident's,
 * leads back home.
 */
function useRoom(id: Id | undefined, residentId: Id | undefined) {
  const [chosen] = useState(() => {
    const room = open()?.selectedChatRoom;
    return room && (!id || sameId(room.chat_room.id, id)) ? room : undefined;
  });
  const { data, failed, reload } = useAnswerOnce(
    async (): Promise<ServerResponse<{ room?: chatRoomInfo } | undefined>> => {
      if (chosen || !residentId) return { ok: true, data: undefined };
      const answer = id ? await chatApi.getMembers(id) : undefined;
      // A notice may open the chat on a phone that isn't connected again yet.
      if (answer && !answer.ok && mayComeYet(answer)) return answer;
      const found = answer?.ok && (await isWith(residentId, answer.data)) ? answer.data : undefined;
      return { ok: true, data: { room: found } };
    },
    id,
    residentId,
  );
  const inView = useInView();
  useEffect(() => {
    if (!data || !inView || !residentId) return;
    if (!data.room) {
      navigateTo('RESIDENT', { resident_id: residentId });
      return;
    }
    const { chat_room: residentChatRoom } = data.room;
    dispatch(
      navigationActions.setResident({
        selectedChatRoom: data.room,
        chatObj: { residentChatRoom, chatRoomId: residentChatRoom.id },
      }),
    );
  }, [data, inView, residentId]);

  useEffect(
    () => () => {
      if (sameId(open()?.selectedChatRoom?.chat_room.id, id))
        dispatch(navigationActions.setResident({ selectedChatRoom: null }));
    },
    [id],
  );
  return { room: chosen ?? data?.room, load: { loading: !failed, failed, reload } };
}

const NOTICE_AFTER = 1000;

/** Who answers a request for a call by writing has dealt with it. */
function readCallbackRequest(chat_room_id: Id) {
  const resident_id = openIdSelector(getState());
  // As they were when the chat was opened, and as they are now.
  const counters = [open()?.chatObj?.residentChatRoom, chatRoomSelector(getState(), resident_id)];
  if (!counters.some((room) => sameId(room?.id, chat_room_id) && room?.missed_callback_requests)) return;
  const payload = { resident_id, chat_room_id };
  const message = { type: 'READ_CALLBACK_REQUEST', payload, community: selectedCommunity() } as const;
  setTimeout(() => dispatch(socketActions.broadcastMessage(message)), NOTICE_AFTER);
}

const onRequestCallbackPress = () => void dispatch(navigationActions.setResident({ callbackPress: true }));

/** The chat with a resident. */
export function ChatScreenWrapper() {
  const { chat_room_id } = useRouteParams('RESIDENT_CHAT_INDEX');
  return <ResidentChat key={chat_room_id} id={chat_room_id} />;
}

function ResidentChat({ id }: { id: Id | undefined }) {
  const cntctId = useAppSelector(({ navigation }) => navigation.resident?.cntctId ?? '');
  const callerId = useAppSelector(({ navigation }) => navigation.resident?.callerId);
  const admin = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  const { id: residentId, name: residentName = '' } = useOpenRecord() ?? {};
  const { room, load } = useRoom(id, residentId);
  if (!room) {
    return (
      <Screen dark goBack headerTitle={residentName}>
        {load.failed ? <LoadState load={load} failed="The messages can’t be loaded." /> : <MirunLoadingView />}
      </Screen>
    );
  }
  const name = admin ? (formatChatThreadName(room.contacts, cntctId, callerId ?? '') ?? '') : residentName;
  return (
    <Screen dark hideHeader disableSV containerStyle={{ maxWidth: '100%' }}>
      <ChatScreen
        ctx="resident"
        chatRoom={room}
        resident_id={residentId}
        myProfileId={callerId}
        admin={admin}
        requestType="resident"
        name={name}
        readCallbackRequest={readCallbackRequest}
        onRequestCallbackPress={onRequestCallbackPress}
      />
    </Screen>
  );
}
