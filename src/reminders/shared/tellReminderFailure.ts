import { messageService } from '@/core/bus/messageService';
import { tellFailure } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';

/** Says why a reminder or an event wasn't changed. Where nobody knows whether it was, the lists show it. */
export const tellReminderFailure: typeof tellFailure = (answer, ...words) => {
  tellFailure(answer, ...words);
  if (isUncertain(answer)) messageService.send({ type: 'REMINDERS_OUTDATED', payload: undefined });
};
