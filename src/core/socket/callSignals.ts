import type { BusMap } from '@/core/bus/busMap';
import type { IncomingCall } from '@/core/records/calls';
import type { Id } from '@/core/records/common';

/** What the calls do when something beside the bus is about them. */
interface CallSignals {
  /** The call that rings on this phone now. */
  ringing(): { msg_id: Id; session_id: string } | undefined;
  /** Another device answered or declined a call. It is told here and not on the bus. */
  takenElsewhere(payload: BusMap['ACCEPT_VIDEO_CALL' | 'REJECT_VIDEO_CALL']): void;
  /** A push came while the user looks at the app: the socket may have missed the call. */
  pushed(notice: IncomingCall): void;
  /** While the servers still listen to this user. */
  signingOut(): void;
}

let signals: CallSignals | undefined;

export const setCallSignals = (given: CallSignals) => {
  signals = given;
};

export const callSignals = () => signals;
