import { messageService } from '@/core/bus/messageService';
import { tellFailure } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';

/** Says why a reminder or an event wasn't changed. The lists show whether it was where nobody knows, and that it's gone where a colleague was faster. */
export const tellReminderFailure: typeof tellFailure = (answer, ...words) => {
  tellFailure(answer, ...words);
  if (isUncertain(answer) || answer.status === 404)
    messageService.send({ type: 'REMINDERS_OUTDATED', payload: undefined });
};
