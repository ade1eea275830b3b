import { talkSessionApi } from '@/core/api/talkSessionApi';

import { type Broadcast, callDesk } from '../shared/callDesk';
import { updateStatus } from '../shared/callReports';
import { heartbeat, joinCallRoom } from '../shared/onCall';

/** Calls that come in from now on are answered busy. */
export function openBroadcast(broadcast: Omit<Broadcast, 'poorSubNetw'>) {
  const { id, session } = broadcast;
  callDesk.take({ phase: 'broadcasting', call: { ...broadcast, poorSubNetw: false } });
  callDesk.keep(id, 'report', () => () => void updateStatus(id, 'completed'));
  joinCallRoom(id, session);
}

/** The phone's picture is on its way: the TVs are told to show it. */
export async function broadcastPublished({ id, session, request }: Broadcast) {
  void updateStatus(id, 'started');
  const answer = await talkSessionApi.notifyCallee(session.session_id, request);
  if (answer.ok && callDesk.has(id)) heartbeat(id, 'ongoing');
}
