import { tell } from '@/core/dialogs/tell';

/** How something went, without a button. */
export const tellBriefly = (type: 'success' | 'error', heading: string, text = '') =>
  tell(heading, text, { type, duration: 10_000, submitTxt: undefined });
