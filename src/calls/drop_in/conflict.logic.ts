import { type Id, sameId } from '@/core/records/common';
import type { Relative } from '@/core/records/residents';
import type { sessionKind, webRtcPageMessage } from '@/tv_control/shared/live_view/messages.logic';

/** Which sessions collide: the one that is or was on, and the one that was to begin or took its place. */
export interface sessionLimitInfo {
  session1: sessionKind;
  session2: sessionKind;
  /** The user's own session has ended. */
  disconnected: boolean;
  /** Who is behind the other session; for the TV's settings, the room. */
  relativeName: string;
  /** Whose session a new attempt ends. */
  activeId?: Id;
}

const nameOf = (relatives: readonly Relative[], id: Id | undefined) =>
  relatives.find(({ user }) => sameId(user.id, id) || (id !== undefined && user.email === id))?.user.name ?? '';

/** What there is to say when the page reports another session on the TV. */
export function conflictOf(
  message: webRtcPageMessage,
  relatives: readonly Relative[],
  roomName: string,
): sessionLimitInfo | undefined {
  if (message.type === 'busy') {
    const { reason = '', activeId, senderId } = message;
    return {
      session1: reason,
      session2: 'drop_in',
      disconnected: false,
      relativeName: nameOf(relatives, activeId),
      activeId: senderId,
    };
  }
  if ((message.type !== 'hangUp' && message.type !== 'forceHangUp') || !message.reason) return undefined;
  const { reason, activeId } = message;
  return {
    ...(reason === 'setup' ? { session1: reason, session2: 'drop_in' } : { session1: 'drop_in', session2: reason }),
    disconnected: true,
    relativeName: activeId ? nameOf(relatives, activeId) : roomName,
    activeId,
  };
}
