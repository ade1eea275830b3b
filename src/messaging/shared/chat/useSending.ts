import { useEffect, useRef, useState, type RefObject } from 'react';

import { residentApi } from '@/core/api/residentApi';
import { type Id, sameId } from '@/core/records/common';
import { type ChatReceipt, sendMessageWTimeout } from '@/core/socket/socketClient';

import type { ChatRow, History } from './history.logic';

interface Sending {
  chatRoomId: Id;
  myId: Id | undefined;
  residentId: Id | undefined;
  history: RefObject<History>;
  /** Asks for the newest messages. */
  look: () => Promise<unknown>;
  findChannel: () => Promise<string | undefined>;
}

/** Sent without a receipt: the server may have it. */
export interface Doubtful {
  text: string;
  after: Id | undefined;
}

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
    isThere();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [rows]);

  const sendMsg = async (written: string, message_sub_type: '' | 'note' = ''): Promise<ChatReceipt> => {
    if (!active) return { success: false, msg: 'Resident status is inactive. Please contact admin.' };
    const text = wholeCharacters(written);
    if (doubtful.current?.text === text) {
      await look();
      if (isThere()) return { success: true };
    }
    const channel = await findChannel();
    if (!channel) return { success: false };
    const after = history.current.rows.at(-1)?.id;
    const payload = {
      chat_room_id: chatRoomId,
      message_type: 'text',
      message_sub_type,
      message_body: encodeURIComponent(text),
    };
    return new Promise((resolve) => {
      sendMessageWTimeout(channel, payload, (failed, receipt) => {
        doubtful.current = failed ? { text, after } : undefined;
        resolve(isThere() ? { success: true } : receipt);
      });
    });
  };
  return { sendMsg, delivered };
}
