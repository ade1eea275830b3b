import { assistRequestApi } from '@/core/api/assistRequestApi';
import { assistTilesApi } from '@/core/api/assistTilesApi';
import { chatApi } from '@/core/api/chatApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { tell } from '@/core/dialogs/tell';
import type { AssistRequest } from '@/core/records/assist';
import { type Id, sameId } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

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
  let answer = await send();
  if (!answer.ok && (answer.reason === 'unanswered' || answer.reason === 'unreadable')) {
    const now = await assistRequestApi.getAssistRequest(about.id);
    if (now.ok && isMade(now.data)) answer = { ok: true, data: {} };
  }
  if (answer.ok) dispatch(socketActions.broadcastMessage({ type, payload: about }));
  return answer;
}

/** Without an address nobody has the request any more. */
export const assignRequest = (about: About, assignee_email: string) =>
  change(
    assignee_email ? 'ASSIST_REQUEST_ASSIGNED' : 'ASSIST_REQUEST_UNASSIGNED',
    about,
    () => assistTilesApi.assignAssistRequest({ assist_request_id: about.id, assignee_email }),
    ({ assignee }) => (assignee_email ? assignee.email === assignee_email : sameId(assignee.id, '0')),
  );

export const closeRequest = (about: About, description: string) =>
  change(
    'ASSIST_REQUEST_RESOLVED_V2',
    about,
    () => chatApi.closeAssistRequest({ assist_request_id: about.id, description }),
    ({ closed }) => closed === true,
  );

/** Says what was done; the work goes on with "Continue". */
export const tellDone = (id: string, heading: string, body: string) =>
  tell(heading, body, { id, submitTxt: 'Continue' });

/** An error that needs no answer. */
export const BRIEFLY = { type: 'error', duration: 10_000, submitTxt: undefined } as const;
export const tellFailure = (error: string | undefined, heading = 'Error!!!') => tell(heading, error ?? '', BRIEFLY);
