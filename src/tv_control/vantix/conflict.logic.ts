import { type Id, sameId } from '@/core/records/common';
import type { Relative } from '@/core/records/residents';

import type { sessionKind, webRtcPageMessage } from '../shared/live_view/messages.logic';

/** Another session holds the TV, or has ended this one. */
export interface Conflict {
  session1Type: sessionKind;
  session2Type: sessionKind;
  disconnected: boolean;
  activeId?: Id;
  /** By what the relative behind it is named. */
  by: readonly ('id' | 'email')[];
  /** Whose session a new attempt ends. */
  senderId?: Id;
}

export function conflictOf(message: webRtcPageMessage): Conflict | undefined {
  switch (message.type) {
    case 'busy': {
      const { reason = '', activeId, senderId } = message;
      const by = ['email', 'id'] as const;
      return { session1Type: reason, session2Type: 'vantix', disconnected: false, activeId, senderId, by };
    }
    case 'hangUp':
    case 'forceHangUp': {
      const { type, reason = '', activeId } = message;
      const by = [type === 'hangUp' ? 'id' : 'email'] as const;
      return { session1Type: 'vantix', session2Type: reason, disconnected: true, activeId, by };
    }
    default:
      return undefined;
  }
}

/** Empty for staff, who are nobody's relatives. */
export const relativeBehind = ({ activeId, by }: Conflict, relatives: readonly Relative[]) =>
  (activeId && relatives.find(({ user }) => by.some((field) => sameId(user[field], activeId)))?.user.name) || '';
