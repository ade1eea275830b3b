import { useEffect, useState, type RefObject } from 'react';

import { residentApi } from '@/core/api/residentApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { sendMessageWTimeout } from '@/core/socket/socketClient';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { chatDraftActions, type Doubtful } from '@/core/store/chatDraft';

import type { ChatRow, History } from './history.logic';

interface Sending {
  chatRoomId: Id;
  myId: Id | undefined;
  residentId: Id | undefined;
  history: RefObject<History>;
  /** Asks for the newest messages. */
  look: () => Promise<ServerResponse>;
  findChannel: () => Promise<string | undefined>;
}

const sent: ServerResponse = { ok: true, data: {} };
const refused = (error?: string): ServerResponse => ({ ok: false, reason: 'rejected', data: { error } });
const isCutOff = () => !['connected', 'reconnected'].includes(getState().socket.connectionState);
/** Without a connection nothing has left. */
const unanswered = (cutOff = isCutOff()): ServerResponse =>
  cutOff ? refused('Network timeout error.') : { ok: false, reason: 'unanswered', data: {} };

/** Half a character, cut off by the longest length, can't be encoded. */
const wholeCharacters = (text: string) => text.replace(/[\uD800-\uDFFF]/gu, '');

const arrived = (rows: readonly ChatRow[], myId: Id | undefined, { text, after }: Doubtful) =>
  rows.some(
    ({ message }) =>
      message.message_body === text && sameId(message.chat_contact_id, myId) && Number(message.id) > Number(after ?? 0),
  );

/** Whether the resident's chat may be written in; it may until the server says otherwise. */
function useActive(residentId: Id | undefined) {
  const [active, setActive] = useState(true);
  useEffect(() => {
    if (!residentId) return undefined;
    let open = true;
    void residentApi.isActive(residentId).then((answer) => {
      if (open && answer.ok) setActive(answer.data.active);
    });
    return () => {
      open = false;
    };
  }, [residentId]);
  return active;
}

/** Sends texts, which show when the server gives them back. */
export function useSending(
  rows: readonly ChatRow[],
  { chatRoomId, myId, residentId, history, look, findChannel }: Sending,
) {
  const active = useActive(residentId);
  const doubtful = () => getState().chatDraft.doubtful[chatRoomId];
  const setDoubtful = (text?: Doubtful) => void dispatch(chatDraftActions.setDoubtful({ [chatRoomId]: text }));
  /** Whether the text without a receipt has come back. */
  const isThere = () => {
    const text = doubtful();
    if (!text || !arrived(history.current.rows, myId, text)) return false;
    setDoubtful();
    return true;
  };
  useEffect(() => {
    // A note's text isn't kept: the same words in a chat opened later are another note.
    if (doubtful()?.isNote) setDoubtful();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  const unsure = useAppSelector(({ chatDraft }) => chatDraft.doubtful[chatRoomId]);
  useEffect(() => {
    // The form of a note only asks when it is sent again.
    if (unsure && !unsure.isNote && isThere()) dispatch(chatDraftActions.takeOut({ chatRoomId, text: unsure.text }));
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [rows, myId, unsure]);

  const sendMsg = async (written: string, message_sub_type: '' | 'note' = ''): Promise<ServerResponse> => {
    if (!active) return refused('Resident status is inactive. Please contact admin.');
    const text = wholeCharacters(written);
    if (doubtful()?.text === text) {
      const now = await look();
      if (isThere()) return sent;
      if (!now.ok) return unanswered();
    }
    const channel = await findChannel();
    if (!channel) return refused();
    // An older message with the same text must not pass for this one.
    const isKnown = history.current.rows.length > 0 || (await look()).ok;
    const after = history.current.rows.at(-1)?.id;
    const payload = {
      chat_room_id: chatRoomId,
      message_type: 'text',
      message_sub_type,
      message_body: encodeURIComponent(text),
    };
    const wasCutOff = isCutOff();
    return new Promise((resolve) => {
      sendMessageWTimeout(channel, payload, (failed, { success, msg }) => {
        const neverLeft = wasCutOff && isCutOff();
        const isDoubtful = failed && isKnown && !neverLeft;
        setDoubtful(isDoubtful ? { text, after, isNote: message_sub_type === 'note' } : undefined);
        if (success || isThere()) resolve(sent);
        else resolve(failed ? unanswered(neverLeft) : refused(msg));
      });
    });
  };
  return sendMsg;
}
