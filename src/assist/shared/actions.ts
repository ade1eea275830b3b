import { assistRequestApi } from '@/core/api/assistRequestApi';
import { assistTilesApi } from '@/core/api/assistTilesApi';
import { chatApi } from '@/core/api/chatApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { briefly, tell, tellFailure } from '@/core/dialogs/tell';
import { type Failure, isUncertain, type ServerResponse, settled } from '@/core/http/serverResponse';
import type { AssistRequest } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

import { isAssigned } from './lists.logic';

/** What the other phones need to know to read the request again. */
interface About {
  id: Id;
  resident_id?: Id;
  room_id?: Id;
}
type Announcement = 'ASSIST_REQUEST_ASSIGNED' | 'ASSIST_REQUEST_UNASSIGNED' | 'ASSIST_REQUEST_RESOLVED_V2';

/** The server tells nobody. After a lost answer the request itself says whether the change was made. */
async function change(
  type: Announcement,
  about: About,
  send: () => Promise<ServerResponse>,
  isMade: (request: AssistRequest) => boolean,
) {
  const community = selectedCommunity();
  const answer = await settled(await send(), async () => {
    const now = await assistRequestApi.getAssistRequest(about.id);
    return now.ok && isMade(now.data);
  });
  // Who hears it reads the request.
  if (answer.ok || isUncertain(answer)) dispatch(socketActions.broadcastMessage({ type, payload: about, community }));
  return answer;
}

const isOf = ({ assignee }: AssistRequest, address: string) => assignee.email?.toLowerCase() === address.toLowerCase();

/** Requests that were taken a moment ago: a colleague who asked at the same time may still get them. */
const unsettled = new Map<Id, () => void>();
const UNSETTLED = 10_000;

function assign(about: About, assignee_email: string) {
  unsettled.get(about.id)?.();
  return change(
    assignee_email ? 'ASSIST_REQUEST_ASSIGNED' : 'ASSIST_REQUEST_UNASSIGNED',
    about,
    () => assistTilesApi.assignAssistRequest({ assist_request_id: about.id, assignee_email }),
    (request) => (assignee_email ? isOf(request, assignee_email) : !isAssigned(request)),
  );
}

const resolved = ({ closed }: AssistRequest) => (closed ? 'This Assist Request has already been resolved.' : undefined);
function taken(request: AssistRequest, assignee_email: string) {
  if (!isAssigned(request) || isOf(request, assignee_email)) return undefined;
  return `${request.assigned_to_name || 'A colleague'} has taken this Assist Request.`;
}

/** Looks whether something speaks against a change. If so, this phone has missed it, and its lists follow now. */
async function refusal(id: Id, obstacle: (request: AssistRequest) => string | undefined): Promise<Failure | undefined> {
  const now = await assistRequestApi.getAssistRequest(id);
  const error = now.ok && obstacle(now.data);
  if (!error) return undefined;
  const type = now.data.closed ? 'ASSIST_REQUEST_RESOLVED_V2' : 'ASSIST_REQUEST_ASSIGNED';
  messageService.send({ type, payload: { assist_request: now.data } });
  return { ok: false, reason: 'rejected', data: { error } };
}

/** Gives the request to somebody else or, without an address, to nobody. */
export const assignRequest = async (about: About, assignee_email: string): Promise<ServerResponse> =>
  (await refusal(about.id, resolved)) ?? assign(about, assignee_email);

/** Says it when a colleague has the request after all. */
function watch(id: Id, assignee_email: string) {
  const end = Date.now() + UNSETTLED;
  const check = async () => {
    const now = await assistRequestApi.getAssistRequest(id);
    const lost = now.ok && !now.data.closed && taken(now.data, assignee_email);
    if (!lost || unsettled.get(id) !== settle) return;
    settle();
    tell('Assigned to a Colleague', lost);
  };
  const { unsubscribe } = messageService.listen().subscribe(({ type, payload }) => {
    if (Date.now() > end) settle();
    else if (type === 'ASSIST_REQUEST_ASSIGNED' && sameId(payload.id ?? payload.assist_request?.id, id)) void check();
  });
  const settle = () => {
    unsubscribe();
    unsettled.delete(id);
  };
  unsettled.set(id, settle);
  void check();
}

/**
 * Gives somebody a request that nobody has. The server gives it to whoever asks last, so it is looked at before and after:
 * no two go to the same resident.
 */
export async function takeRequest(about: About, assignee_email: string): Promise<ServerResponse> {
  const refused = await refusal(about.id, (request) => resolved(request) ?? taken(request, assignee_email));
  if (refused) return refused;
  const answer = await assign(about, assignee_email);
  if (answer.ok) watch(about.id, assignee_email);
  return answer;
}

/** Requests that this phone may have resolved, although the answer was lost. */
const maybeResolved = new Set<Id>();

/** Resolves a request. If a colleague was faster, the description is added to theirs, and `resolvedBy` names them. */
export async function closeRequest(
  about: About,
  description: string,
): Promise<ServerResponse<{ resolvedBy?: string }>> {
  const before = await assistRequestApi.getAssistRequest(about.id);
  const wasClosed = before.ok && before.data.closed === true;
  const answer = await change(
    'ASSIST_REQUEST_RESOLVED_V2',
    about,
    () => chatApi.closeAssistRequest({ assist_request_id: about.id, description }),
    ({ closed }) => closed === true && !wasClosed,
  );
  if (isUncertain(answer)) maybeResolved.add(about.id);
  if (!answer.ok) return answer;
  const byColleague = wasClosed && !maybeResolved.has(about.id);
  return { ok: true, data: byColleague ? { resolvedBy: before.data.closed_by_name || 'A colleague' } : {} };
}

/** Says what was done; the work goes on with "Continue". */
export const tellDone = (id: string, heading: string, body: string) =>
  tell(heading, body, { id, submitTxt: 'Continue' });

/** Mostly the only reason for a failure that the server doesn't explain. */
export const NO_CONNECTION = 'Please check your internet connection and try again.';
/** Needs no answer. */
export const tellBriefly = (answer: Failure, heading?: string, otherwise = NO_CONNECTION) =>
  tellFailure(answer, answer.data.error ?? otherwise, heading, briefly);
