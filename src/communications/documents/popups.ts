import { tell } from '@/core/dialogs/tell';

const BRIEFLY = { duration: 10_000, submitTxt: undefined };

/** These go away by themselves. */
export const tellFailed = (body: string) => tell('Error!!!', body, { ...BRIEFLY, type: 'error' });
export const tellDone = (heading: string, body: string) => tell(heading, body, { ...BRIEFLY, type: 'success' });
