import { messageService } from '@/core/bus/messageService';
import { restartApp } from '@/core/routes/restartApp';

/** The residents are loaded again, and the app starts afresh with them. */
export function finishConnecting() {
  messageService.send({ type: 'ADD_VTV_USER' });
  restartApp();
}
