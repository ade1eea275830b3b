import { useEffect, useMemo, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAllowed } from '@/core/access/AccessControl';
import { chatApi } from '@/core/api/chatApi';
import type { BusMap } from '@/core/bus/busMap';
import { useBus } from '@/core/bus/useBus';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import type { chatMessage, chatRoomInfo } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { residentOf } from '@/core/store/resident';
import { LatestList } from '@/platform/latestList';
import type { LatestListHandle } from '@/platform/latestList.types';
import { ErrorText } from '@/ui/fields/ErrorText';
import { LoadState } from '@/ui/widgets/LoadState';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { useChatCall } from './CallChoice';
import { ChatContext, type OpenChat } from './ChatContext';
import { ChatInputV2 } from './ChatInputV2';
import { ChatRoomHeader } from './ChatRoomHeader';
import type { ChatScreenProps } from './ChatScreen';
import type { ChatRow } from './history.logic';
import { addNote, viewNote } from './notes';
import { ChatMessage } from './rows/ChatMessage';
import { useChannel } from './useChannel';
import { useChatResident } from './useChatResident';
import { useHistory } from './useHistory';
import { useReceipts } from './useReceipts';
import { useSending } from './useSending';
import { useUploadRows } from './useUploadRows';

/** What events change of a message. */
type Changed = Pick<chatMessage, 'resolved_by' | 'message_body'>;
type OfMessage = Changed & { chat_room_id?: Id; chat_message_id?: Id };

const rowKey = ({ id }: ChatRow) => id;
const drawRow = (row: ChatRow) => <ChatMessage row={row} />;

/** The user's own chat contact: given, or as the server knows it. */
function useMyContact(given: Id | undefined) {
  const { data, failed } = useAnswer(async (): Promise<ServerResponse<{ id?: Id }>> => {
    return given ? { ok: true, data: {} } : chatApi.getProfile();
  }, given);
  return { id: given ?? data?.id, failed };
}

/** An open chat room. */
export function ChatRoom({ room, ...chat }: ChatScreenProps & { room: chatRoomInfo }) {
  const { ctx, myProfileId, resident_id, group_id, admin = false, isNoResidentModeActive = false } = chat;
  const { id: chatRoomId, creator_type: creatorType } = room.chat_room;
  const [unread] = useState(room.chat_room.unread_messages ?? 0);
  const ofAssist = ctx === 'assist' || ctx === 'res-assist';
  const about = useChatResident(ctx, resident_id);
  const missed = useAppSelector((state) => {
    const counters = chatRoomSelector(state, about.id ?? '');
    return (sameId(counters?.id, chatRoomId) ? counters : room.chat_room)?.missed_callback_requests ?? 0;
  });
  const residentName = about.resident?.name ?? '';

  const me = useMyContact(myProfileId);
  const channel = useChannel();
  const history = useHistory(chatRoomId);
  const { rows, tell } = history;
  const isChatRoomInactive =
    chat.isChatRoomInactive || rows.some(({ message }) => message.message_sub_type === 'request_closed');
  const sendMsg = useSending(rows, {
    chatRoomId,
    myId: me.id,
    residentId: resident_id,
    history: history.newest,
    look: history.look,
    findChannel: channel.find,
  });
  const markMsgRead = useReceipts({
    chatRoomId,
    channel: channel.channel,
    residentId: about.id,
    // The boards of requests also count what the staff sent, such as a call from there.
    marked: ofAssist || unread > 0,
    newestId: rows.at(-1)?.message.id,
    caughtUp: history.caughtUp,
    onRead: () => group_id && chat.markGroupMsgRead?.(group_id),
  });
  const uploads = useUploadRows(ctx, chatRoomId, me.id);
  const { choice, callPressHandler } = useChatCall(ctx, chatRoomId, { id: about.id, name: residentName });

  const isHere = (id: Id | undefined) => sameId(id, chatRoomId);
  const heard = useRef<Id>(undefined);
  /** The home passes on what the chat hears itself, if it isn't the first to speak. */
  const receiveMsg = ({ message }: BusMap['RECEIVE_NEW_CHAT_MESSAGE']) => {
    if (!isHere(message?.chat_room_id) || sameId(heard.current, message.id)) return;
    heard.current = message.id;
    const { id, group_id: batch } = message;
    const joins = !sameId(batch, id) && history.newest.current.rows.some((row) => sameId(row.id, batch));
    tell({ type: 'message', message });
    markMsgRead(id, joins);
  };
  const change = ({ chat_room_id, chat_message_id, resolved_by, message_body }: OfMessage) => {
    if (!isHere(chat_room_id)) return;
    const fields = { ...(resolved_by && { resolved_by }), ...(message_body && { message_body }) };
    tell({ type: 'change', id: chat_message_id, fields });
  };
  useBus({
    RECEIVE_NEW_CHAT_MESSAGE: receiveMsg,
    RECEIVE_NEW_CHAT_MESSAGE_1: receiveMsg,
    VIDEOCALL_STATUS_CHANGE: (status) => isHere(status.chat_room_id) && tell({ type: 'call', status, now: Date.now() }),
    CALL_REPORTED: () => void history.look(),
    ASSIST_REQUEST_RESOLVED: change,
    REMINDER_STATUS_UPDATE: change,
    CALLBACK_REQUEST_RESOLVED: change,
    RECEIVE_DELETE_CHAT_MESSAGE: (message) => isHere(message.chat_room_id) && tell({ type: 'deletion', message }),
    ADD_NOTE: ({ chatRoomId: asked, note, done }) => {
      if (ofAssist && isHere(asked)) void sendMsg(note, 'note').then(done);
    },
  });

  const { top } = useSafeAreaInsets();
  const list = useRef<LatestListHandle>(null);
  const toEnd = () => list.current?.toEnd();
  const submit = async (text: string) => {
    toEnd();
    const answer = await sendMsg(text);
    if (answer.ok) chat.readCallbackRequest?.(chatRoomId);
    return answer;
  };

  const canReport = useAllowed({ facility: 'show_ugc_controls' }) && ctx === 'resident';
  const reportable = canReport ? room.contacts.find(({ id }) => sameId(residentOf(id), about.id))?.id : undefined;
  const isPhone = useSizeClass() === 'xs';
  const canCallBack = chat.onRequestCallbackPress !== undefined;
  const actions = useRef({ callPressHandler, onRequestCallbackPress: chat.onRequestCallbackPress });
  useEffect(() => {
    actions.current = { callPressHandler, onRequestCallbackPress: chat.onRequestCallbackPress };
  });
  /** Every row reads it: it changes only with what they show. */
  const open = useMemo<OpenChat>(
    () => ({
      ctx,
      chatRoomId,
      creatorType,
      contacts: room.contacts,
      myId: me.id,
      residentName,
      reportable,
      isAdmin: admin,
      isNoResident: isNoResidentModeActive,
      isPhone,
      onCallPressed: () => actions.current.callPressHandler(),
      onRequestCallbackPress: canCallBack ? () => actions.current.onRequestCallbackPress?.() : undefined,
      viewDetailsPressed: (id) => {
        const row = history.newest.current.rows.find(({ message }) => sameId(message.id, id));
        if (row) viewNote(ctx, row.message);
      },
    }),
    [
      ctx,
      chatRoomId,
      creatorType,
      room.contacts,
      me.id,
      residentName,
      reportable,
      admin,
      isNoResidentModeActive,
      isPhone,
      canCallBack,
      history.newest,
    ],
  );
  const shown = uploads.length ? [...rows, ...uploads] : rows;
  const failed = 'Error retrieving chat history.';
  return (
    <ChatContext value={open}>
      {/* It measures itself from the safe area's edge, the keyboard from the window's. */}
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        <ChatRoomHeader
          chat={{ ...chat, isChatRoomInactive }}
          about={about}
          chatRoomId={chatRoomId}
          missedCallbacks={missed}
          onCall={callPressHandler}
          onNote={() => {
            // Browsers don't scroll what is covered when the note comes.
            toEnd();
            addNote(ctx);
          }}
        />
        <ErrorText
          visible={channel.failed || me.failed}
          text="Error retrieving the chat profile."
          style={styles.problem}
        />
        <View style={styles.fill}>
          {shown.length ? (
            <LatestList
              ref={list}
              items={shown}
              keyOf={rowKey}
              renderItem={drawRow}
              top={<LoadState part load={history.load} failed={failed} />}
              onTop={history.loadOlder}
              onRefresh={() => void history.refresh()}
            />
          ) : (
            <View style={styles.state}>
              <LoadState load={history.load} failed={failed} empty="No messages to show." />
            </View>
          )}
        </View>
        {isChatRoomInactive || isNoResidentModeActive ? null : (
          <ChatInputV2
            ctx={ctx}
            chatRoomId={chatRoomId}
            residentId={about.id}
            groupName={chat.groupObj?.name}
            placeholder="Type your message..."
            onSubmit={submit}
            onSendMedia={toEnd}
          />
        )}
      </KeyboardAvoidingView>
      {choice}
    </ChatContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, problem: { padding: 16 }, state: { paddingHorizontal: 16 } });
