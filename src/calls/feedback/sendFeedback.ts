import { boxCommandApi } from '@/core/api/boxCommandApi';
import { chatApi } from '@/core/api/chatApi';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { reportBug } from '@/ui/frames/bugReport';

import { boxCommandText, savedText, ticketText } from './feedback.logic';

interface Feedback {
  chatMsgId: Id;
  switchId: Id;
  rating: number;
  comment: string;
}

/** Goes on after the screen has closed. A bad call also leaves a ticket, which the others name. */
export async function sendFeedback({ chatMsgId, switchId, rating, comment }: Feedback) {
  const bad = rating < 3;
  const key = bad ? await reportBug(ticketText(comment), { silent: true }).catch(() => undefined) : undefined;
  if (bad && switchId && switchId !== 'all')
    void boxCommandApi.sendCommand({ command: 'search', data: { type: boxCommandText(comment, key) } }, switchId);
  const saved = await chatApi.saveCallFeedback({ chatMsgId, rating, feedback: savedText(comment, key) });
  if (!saved.ok) log.debug('Calling Screen:: Failed to save feedback', saved.data);
}
