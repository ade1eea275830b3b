import { chatApi } from '@/core/api/chatApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { tellError, tellFailure } from '@/core/dialogs/tell';
import { type ServerResponse, settled } from '@/core/http/serverResponse';
import type { Id, LocalFile } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { navigationActions } from '@/core/store/navigation';
import { socketActions } from '@/core/store/socket';
import { sendPhotoNote } from '@/messaging/shared/media/uploads';

import type { TextParams } from '../routeParams';
import { closeRequest, NO_CONNECTION, tellBriefly, tellDone } from '../shared/actions';

/** The chat itself gives up sending before this time is over. */
const LONGEST = 90_000;

/** Where a note's request and picture stand. */
export const noteSlots = {
  'add-note': {
    read: () => {
      const { selectedReq, addNoteImg } = getState().assist;
      return { request: selectedReq, picture: addNoteImg };
    },
    setPicture: (picture: { uri: string; cancelled: false } | null) =>
      void dispatch(assistActions.setAddNoteImg(picture)),
  },
  'add-res-note': {
    read: () => {
      const { selectedAssistReq, addNoteImg } = getState().navigation.resident ?? {};
      return { request: selectedAssistReq, picture: addNoteImg };
    },
    setPicture: (picture: { uri: string; cancelled: false } | null) =>
      void dispatch(navigationActions.setResident({ addNoteImg: picture })),
  },
};

/** The chat beneath the form sends it, and says what came of it. */
const noteInChat = (chatRoomId: Id, note: string) =>
  new Promise<ServerResponse>((resolve) => {
    setTimeout(() => resolve({ ok: false, reason: 'unanswered', data: {} }), LONGEST);
    messageService.send({ type: 'ADD_NOTE', payload: { chatRoomId, note, done: resolve } });
  });

async function addNote(type: keyof typeof noteSlots, text: string) {
  const { request, picture } = noteSlots[type].read();
  const chatRoomId = request?.chat_room?.id;
  if (!chatRoomId) {
    tellError('Something went wrong');
    return false;
  }
  if (picture) {
    const { uri, name = 'note.jpg' } = picture as LocalFile;
    const photo = { id: uri, uri, fileName: name, duration: 0 };
    void sendPhotoNote({ photo, text, chatRoomId, ctx: type === 'add-note' ? 'assist-chat' : 'res-assist-chat' });
  } else {
    const answer = await noteInChat(chatRoomId, text);
    if (!answer.ok) {
      tellFailure(answer, answer.data.error ?? 'Something went wrong');
      return false;
    }
  }
  tellDone('noteAdded', 'Note Added', 'You successfully added a note.');
  return true;
}

/** Neither may be done twice: afterwards the chat tells. */
const clearNotifications = async (chatRoomId: Id, description: string) =>
  settled(await chatApi.clearNotifications({ id: chatRoomId, description }), async () => {
    const room = await chatApi.getMembers(chatRoomId);
    return room.ok && !room.data.chat_room.missed_callback_requests;
  });
const resolveMessage = async (id: Id, chatRoomId: Id, description: string) =>
  settled(await chatApi.resolveAssistRequest({ id, description }), async () => {
    const now = await chatApi.getMessageInfo(id, chatRoomId);
    return now.ok && Boolean(now.data.messages[0]?.resolved_by);
  });

/** Sends what was written where the form was opened for it; true when the form may close. */
export async function submitText(params: Partial<TextParams>, text: string): Promise<boolean> {
  const { type } = params;
  if (type === 'add-note' || type === 'add-res-note') return addNote(type, text);

  if (type === 'close-assist-request') {
    const { assist_request_id: id = '', assist_request_res_id: resident_id, room_id } = params;
    const answer = await closeRequest({ id, resident_id, room_id }, text);
    if (!answer.ok) {
      tellBriefly(answer);
      return false;
    }
    const { resolvedBy } = answer.data;
    const body = resolvedBy
      ? `${resolvedBy} had already resolved this Assist Request. Your description was added to it.`
      : 'This ticket has been resolved and moved to Resolved Requests.';
    tellDone('assistRequestResolved', 'Assist Request Resolved', body);
    return true;
  }

  const community = selectedCommunity();
  const { message_id = '', chatRoomId: chat_room_id = '', residentId: resident_id } = params;
  const answer =
    type === 'clear-notifications'
      ? await clearNotifications(chat_room_id, text)
      : await resolveMessage(message_id, chat_room_id, text);
  if (!answer.ok) tellFailure(answer, answer.data.error ?? NO_CONNECTION);
  else if (type === 'clear-notifications')
    dispatch(
      socketActions.broadcastMessage({
        type: 'READ_CALLBACK_REQUEST',
        payload: { resident_id, chat_room_id },
        community,
      }),
    );
  return answer.ok;
}
