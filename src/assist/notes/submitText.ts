import { chatApi } from '@/core/api/chatApi';
import { messageService } from '@/core/bus/messageService';
import { tellError } from '@/core/dialogs/tell';
import type { Id, LocalFile } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { assistActions } from '@/core/store/assist';
import { navigationActions } from '@/core/store/navigation';
import { socketActions } from '@/core/store/socket';
import { sendPhotoNote } from '@/messaging/shared/media/uploads';

import type { TextParams } from '../routeParams';
import { closeRequest, tellDone, tellFailure, UNANSWERED } from '../shared/actions';

const LONGEST = 15_000;
type Receipt = { success: boolean; msg?: string };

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
  new Promise<Receipt>((resolve) => {
    setTimeout(() => resolve({ success: false, msg: 'Network timeout error.' }), LONGEST);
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
    const receipt = await noteInChat(chatRoomId, text);
    if (!receipt.success) {
      tellError(receipt.msg ?? 'Something went wrong');
      return false;
    }
  }
  tellDone('noteAdded', 'Note Added', 'You successfully added a note.');
  return true;
}

/** Sends what was written where the form was opened for it; true when the form may close. */
export async function submitText(params: Partial<TextParams>, text: string): Promise<boolean> {
  const { type } = params;
  if (type === 'add-note' || type === 'add-res-note') return addNote(type, text);

  if (type === 'close-assist-request') {
    const { assist_request_id: id = '', assist_request_res_id: resident_id, room_id } = params;
    const answer = await closeRequest({ id, resident_id, room_id }, text);
    if (answer.ok)
      tellDone(
        'assistRequestResolved',
        'Assist Request Resolved',
        'This ticket has been resolved and moved to Resolved Requests.',
      );
    else tellFailure(answer.data.error);
    return answer.ok;
  }

  const { message_id = '', chatRoomId: chat_room_id = '', residentId: resident_id } = params;
  const answer =
    type === 'clear-notifications'
      ? await chatApi.clearNotifications({ id: chat_room_id, description: text })
      : await chatApi.resolveAssistRequest({ id: message_id, description: text });
  if (!answer.ok) tellError(answer.data.error ?? UNANSWERED);
  else if (type === 'clear-notifications')
    dispatch(socketActions.broadcastMessage({ type: 'READ_CALLBACK_REQUEST', payload: { resident_id, chat_room_id } }));
  return answer.ok;
}
