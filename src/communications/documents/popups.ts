import { tell, tellFailure } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';

const BRIEFLY = { duration: 10_000, submitTxt: undefined };

/** These go away by themselves. */
export const tellFailed = (body: string) => tell('Error!!!', body, { ...BRIEFLY, type: 'error' });
/** The same of a change. */
export const tellUndone = (answer: ServerResponse, text: string) => tellFailure(answer, text, undefined, BRIEFLY);
export const tellDone = (heading: string, body: string) => tell(heading, body, { ...BRIEFLY, type: 'success' });
