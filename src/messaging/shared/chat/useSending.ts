import { useEffect, useRef, useState, type RefObject } from 'react';

import { residentApi } from '@/core/api/residentApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { sendMessageWTimeout } from '@/core/socket/socketClient';
import { getState } from '@/core/store/access';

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

/** Sent without a receipt: the server may have it. */
interface Doubtful {
  text: string;
  after: Id | undefined;
  isNote: boolean;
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

/** Sends texts, which show when the server gives them back. `delivered` is one that came back after all. */
export function useSending(
  rows: readonly ChatRow[],
  { chatRoomId, myId, residentId, history, look, findChannel }: Sending,
) {
  const active = useActive(residentId);
  const doubtful = useRef<Doubtful>(undefined);
  const [delivered, setDelivered] = useState<Doubtful>();
  /** Whether the text without a receipt has come back. */
  const isThere = () => {
    const text = doubtful.current;
    if (!text || !arrived(history.current.rows, myId, text)) return false;
    doubtful.current = undefined;
    setDelivered(text);
    return true;
  };
  useEffect(() => {
    // The form of a note only asks when it is sent again.
    if (!doubtful.current?.isNote) isThere();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [rows]);

  const sendMsg = async (written: string, message_sub_type: '' | 'note' = ''): Promise<ServerResponse> => {
    if (!active) return refused('Resident status is inactive. Please contact admin.');
    const text = wholeCharacters(written);
    if (doubtful.current?.text === text) {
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
        doubtful.current = isDoubtful ? { text, after, isNote: message_sub_type === 'note' } : undefined;
        if (success || isThere()) resolve(sent);
        else resolve(failed ? unanswered(neverLeft) : refused(msg));
      });
    });
  };
  return { sendMsg, delivered };
}
