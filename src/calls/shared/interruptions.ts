import { readCounters } from '@/core/community/chatCounters';
import { wait } from '@/core/time/wait';

import { callDesk } from './callDesk';
import { getCallStatus } from './callReports';
import { hearMissedCall } from './missedNotice';
import { handleVideoEvt, hangUp } from './onCall';
import { checkIfCallCancelled, hideIncoming, leaveRinging, recordOf, setLeaving, waits, wasMissed } from './ringing';

/** Just after a lost connection the first requests may fail, too. */
const TRIES = 5;
const PAUSE = 2000;

async function hearMissed() {
  for (let tries = 0; tries < TRIES && !callDesk.isBusy(); tries += 1) {
    if (await hearMissedCall()) return;
    await wait(PAUSE);
  }
}

/** While the phone had no connection, the other side may have called, answered, declined or given up. */
export async function catchUp() {
  const state = callDesk.state();
  void hearMissed();
  if (state.phase !== 'ringing' && state.phase !== 'calling') return;
  const record = state.phase === 'ringing' ? recordOf(state.call.notice) : state.call;
  const status = await getCallStatus(record);
  if (status === undefined) return;
  const event = { chat_message_id: record.id, video_call_status: status };
  handleVideoEvt(event);
  if (waits(status)) return;
  checkIfCallCancelled(event);
  hideIncoming({ request_id: record.id });
  // Read meanwhile, the counters held this call already.
  if (wasMissed(status) && record.chatRoomId) void readCounters(record.chatRoomId);
}

function endCalls() {
  const state = callDesk.state();
  if (state.phase === 'ringing') leaveRinging(state.call.id);
  else if (state.phase === 'calling') hangUp(state.call.id);
  else if (state.phase !== 'idle') callDesk.leave(state.call.id);
}

/** Before a sign-out, while the other side can still hear of it. Until somebody signs in, no call rings. */
export function signingOut() {
  setLeaving(true);
  endCalls();
}

/** However a user was signed out, nothing of their calls reaches the next one. */
export function userChanged(someone: boolean) {
  if (!someone) endCalls();
  else setLeaving(false);
}

/** Whom the user was about to call lives in the community that they have left. */
export function communityChanged() {
  const wish = callDesk.find('preparing');
  if (wish) callDesk.leave(wish.id);
}

/** Later the other side would not hear of it. What rings here may ring again when the page is back. */
export function pageEnds() {
  if (callDesk.state().phase !== 'ringing') endCalls();
}
