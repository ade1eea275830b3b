import { tellFailure } from '@/core/dialogs/tell';
import type { Failure } from '@/core/http/serverResponse';

const FAILED = 'Error updating Community Details ';

/** Whoever made the changes hears if the server hasn't taken them. */
export const tellUnsaved = (answer: Failure) =>
  tellFailure(answer, answer.data.error ? `${FAILED}: ${answer.data.error}` : FAILED);
