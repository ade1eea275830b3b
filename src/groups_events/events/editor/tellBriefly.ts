import { briefly, tell } from '@/core/dialogs/tell';
import type { Failure } from '@/core/http/serverResponse';
import { tellReminderFailure } from '@/reminders/shared/tellReminderFailure';

/** How something went, without a button. */
export const tellBriefly = (heading: string, text: string) => tell(heading, text, { type: 'success', ...briefly });
export const tellFailureBriefly = (answer: Failure, heading: string) =>
  tellReminderFailure(answer, answer.data.error ?? '', heading, briefly);
