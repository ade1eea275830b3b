import { type Broadcast, callDesk } from '../shared/callDesk';
import { updateStatus } from '../shared/callReports';
import { heartbeat, joinCallRoom } from '../shared/onCall';
import { talkSessionApi } from './talkSessionApi';

/** Calls that come in from now on are answered busy. */
export function openBroadcast(broadcast: Omit<Broadcast, 'poorSubNetw'>) {
  const { id, session } = broadcast;
  callDesk.take({ phase: 'broadcasting', call: { ...broadcast, poorSubNetw: false } });
  callDesk.keep(id, 'report', () => () => void updateStatus(broadcast, 'completed'));
  joinCallRoom(id, session);
}

/** The phone's picture is on its way: the TVs are told to show it. */
export async function broadcastPublished(broadcast: Broadcast) {
  const { id, session, request } = broadcast;
  void updateStatus(broadcast, 'started');
  const answer = await talkSessionApi.notifyCallee(session.session_id, request);
  // TVs that hear of it only after its end have to hear of the end, too.
  if (!callDesk.has(id)) void updateStatus(broadcast, 'completed');
  else if (answer.ok) heartbeat(broadcast, 'ongoing');
}
