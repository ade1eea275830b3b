import { createContext, use } from 'react';

import type { chatContact, chatRoomInfo } from '@/core/records/chat';
import type { Id } from '@/core/records/common';

export type ChatCtx = 'resident' | 'assist' | 'res-assist' | 'group';

/** What the rows of an open chat need besides their message. A thousand rows that followed the store would slow it. */
export interface OpenChat {
  ctx: ChatCtx;
  chatRoomId: Id;
  creatorType: chatRoomInfo['chat_room']['creator_type'];
  contacts: readonly chatContact[];
  myId: Id | undefined;
  /** The resident's chat calls the other side by this name. */
  residentName: string;
  /** The resident's chat contact, where one may report what it writes. */
  reportable: Id | undefined;
  /** The user is one of the staff. */
  isAdmin: boolean;
  /** Raised for an apartment, from another one: there is nobody to call. */
  isNoResident: boolean;
  /** The window is a phone's. */
  isPhone: boolean;
  onCallPressed: () => void;
  onRequestCallbackPress?: () => void;
  viewDetailsPressed: (messageId: Id) => void;
}

export const ChatContext = createContext<OpenChat | undefined>(undefined);

export const useOpenChat = () => use(ChatContext)!;
