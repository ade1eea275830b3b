import { briefly, tell, tellFailure } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';

/** These go away by themselves. */
export const tellFailed = (body: string) => tell('Error!!!', body, { ...briefly, type: 'error' });
/** The same of a change. */
export const tellUndone = (answer: ServerResponse, text: string) => tellFailure(answer, text, undefined, briefly);
export const tellDone = (heading: string, body: string) => tell(heading, body, { ...briefly, type: 'success' });
