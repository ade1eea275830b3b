import { callDesk } from './callDesk';
import { getCallStatus } from './callReports';
import { handleVideoEvt, hangUp } from './onCall';
import { checkIfCallCancelled, hideIncoming, leaveRinging, recordOf, waits } from './ringing';

/** While the phone had no connection, the other side may have answered, declined or given up. */
export async function catchUp() {
  const state = callDesk.state();
  if (state.phase !== 'ringing' && state.phase !== 'calling') return;
  const record = state.phase === 'ringing' ? recordOf(state.call.notice) : state.call;
  const status = await getCallStatus(record);
  if (status === undefined || waits(status)) return;
  const event = { chat_message_id: record.id, video_call_status: status };
  checkIfCallCancelled(event);
  hideIncoming({ request_id: record.id });
  handleVideoEvt(event);
}

/** Before a sign-out or the end of the page: later the other side would not hear of it. */
export function endCalls() {
  const state = callDesk.state();
  if (state.phase === 'ringing') leaveRinging(state.call.id);
  else if (state.phase === 'calling') hangUp(state.call.id);
  else if (state.phase !== 'idle') callDesk.leave(state.call.id);
}
