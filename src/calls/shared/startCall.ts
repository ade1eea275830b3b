import type { Id } from '@/core/records/common';

import { callDesk, type CallWish } from './callDesk';

export type CallType = CallWish['callType'];

let wishes = 0;

/** Asks what has to be asked and calls the resident's TV. Does nothing during another call. */
export function startCall(residentId: Id, callType: CallType = 'normal', ctx?: CallWish['ctx']) {
  if (callDesk.isBusy()) return;
  wishes += 1;
  callDesk.take({ phase: 'preparing', call: { id: `wish ${wishes}`, residentId, callType, ctx } });
}
