import type { Id } from '@/core/records/common';

import { declareSlice } from './declareSlice';

/** Sent without a receipt: the server may have it. */
export interface Doubtful {
  text: string;
  after: Id | undefined;
  isNote: boolean;
}

const initial = {
  texts: {} as Record<Id, string>,
  /** Whether the text awaits its receipt. */
  sending: {} as Record<Id, boolean>,
  /** Why a text is still there. */
  failures: {} as Record<Id, { of: string; error: string } | undefined>,
  doubtful: {} as Record<Id, Doubtful | undefined>,
};

/** What was written in each chat room and isn't known to be sent: it is there when the chat is opened again. */
export const chatDraft = declareSlice({
  name: 'chatDraft',
  scope: 'user',
  initial,
  merge: ['sending', 'failures', 'doubtful'],
  actions: {
    write({ texts, failures }, { chatRoomId, text }: { chatRoomId: Id; text: string }) {
      delete failures[chatRoomId];
      texts[chatRoomId] = text;
    },
    /** Meanwhile the chat may have been opened again, and something else written. */
    takeOut({ texts }, { chatRoomId, text }: { chatRoomId: Id; text: string }) {
      if (texts[chatRoomId] === text) delete texts[chatRoomId];
    },
  },
});

export const chatDraftActions = chatDraft.actions;
