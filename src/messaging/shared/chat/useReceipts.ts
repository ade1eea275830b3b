import { useCallback, useEffect, useRef } from 'react';

import { selectedCommunity } from '@/core/api/request';
import type { Id } from '@/core/records/common';
import { useInView } from '@/core/routes/useInView';
import { updateMessage } from '@/core/socket/socketClient';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { socketActions } from '@/core/store/socket';

interface Reader {
  chatRoomId: Id;
  channel: string | undefined;
  /** Whom the chat is about; their badge goes away on all of the user's devices. */
  residentId: Id | undefined;
  /** Whether a badge may have led here. */
  marked: boolean;
  newestId: Id | undefined;
  /** The newest of the messages that were fetched after a lost connection. */
  caughtUp: Id | undefined;
  /** Also told when no receipt can be sent. */
  onRead?: () => void;
}

/** Tells the server what has been read: only what somebody can see now. The rest follows when they look again. */
export function useReceipts({ chatRoomId, channel, residentId, marked, newestId, caughtUp, onRead }: Reader) {
  const active = useAppSelector(({ user }) => user.appVisibilityState === 'active');
  const seen = useInView() && active;
  const missed = useRef<'message' | 'photo'>(undefined);

  /** A photo that joins others shares their receipt, but counts at the badge like any message. */
  const markMsgRead = (chat_message_id: Id, joins = false) => {
    if (!seen) {
      if (missed.current !== 'message') missed.current = joins ? 'photo' : 'message';
      return;
    }
    missed.current = undefined;
    if (channel) {
      if (!joins) updateMessage(channel, { chat_room_id: chatRoomId, chat_message_id });
      if (residentId)
        dispatch(
          socketActions.broadcastMessage({
            type: 'READ_CHAT_MESSAGE',
            payload: { resident_id: residentId, chat_room_id: chatRoomId },
            recipient: 'user',
            community: selectedCommunity(),
          }),
        );
    }
    onRead?.();
  };
  const newest = useRef(markMsgRead);
  useEffect(() => {
    newest.current = markMsgRead;
  });

  const filled = newestId !== undefined;
  useEffect(() => {
    if (filled && marked) newest.current(newestId);
    // The messages that come later have their own receipts.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [channel, filled]);
  useEffect(() => {
    if (caughtUp !== undefined) newest.current(caughtUp);
  }, [caughtUp]);
  useEffect(() => {
    if (seen && missed.current && newestId !== undefined) newest.current(newestId, missed.current === 'photo');
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [seen]);
  return useCallback((id: Id, joins: boolean) => newest.current(id, joins), []);
}
