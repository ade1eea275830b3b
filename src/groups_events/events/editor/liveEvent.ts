import { reminderApi } from '@/core/api/reminderApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { editsOf } from '@/core/forms/editsOf';
import { inTurn } from '@/core/http/inTurn';
import { isUncertain, mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import type { Reminder } from '@/core/records/reminders';
import type { EventDraft, SelectedEvent } from '@/core/store/event';
import { wait } from '@/core/time/wait';
import { removeReminder } from '@/reminders/shared/removeReminder';

import { draftIn, draftOf, fieldsOf, problemIn, requestOf } from './draft.logic';
import { tellFailureBriefly } from './tellBriefly';

/** Between two saves: every letter typed asks for one, and the app may send only so many requests in a minute. */
const PAUSE = 600;

export type LiveEvent = ReturnType<typeof liveEvent>;

/**
 * An event of the server that is open. Every change is saved at once, one save after the other, each on top of what
 * colleagues have changed meanwhile. `show` hears what the editor doesn't know yet.
 */
export function liveEvent(event: Reminder, show: (changes: Partial<SelectedEvent>) => void) {
  const { id } = event;
  const community = selectedCommunity();
  let stored = event;
  let draft = draftOf(event);
  let removed = false;
  let savedAt = 0;

  const edits = editsOf(fieldsOf(draft), async () => {
    const [details, subscribers] = await Promise.all([
      reminderApi.getDetails(id),
      reminderApi.listReminderSubscribers({ reminder_id: id }),
    ]);
    if (details.ok) stored = details.data;
    return details.ok
      ? mapAnswer(subscribers, ({ groups }) => fieldsOf({ ...draftOf(details.data), selectedGroups: groups ?? [] }))
      : details;
  });
  const catchUp = async () => {
    const now = await edits.catchUp(() => fieldsOf(draft));
    if (!now.ok) return now;
    draft = draftIn(now.data);
    show(draft);
    return undefined;
  };
  let reading: ReturnType<typeof catchUp> | undefined;
  /** Gives back why it couldn't. */
  const read = () => (reading ??= catchUp().finally(() => (reading = undefined)));

  const attempt = async (): Promise<ServerResponse | undefined> => {
    const unread = await read();
    if (unread) return unread;
    const problem = problemIn(draft, false);
    show({ problem });
    const fields = fieldsOf(draft);
    if (problem || removed || !edits.isChanged(fields)) return undefined;
    return edits.save(fields, () => reminderApi.updateReminder(requestOf(draft, community, stored)));
  };
  const save = inTurn(async () => {
    await wait(Math.max(0, savedAt + PAUSE - Date.now()));
    const answer = await attempt();
    savedAt = Date.now();
    if (!answer || removed) return;
    if (answer.ok || isUncertain(answer)) messageService.send({ type: 'EVENT_UPDATED', payload: undefined });
    if (answer.ok) return;
    tellFailureBriefly(answer, 'Create Event Failure');
    // A colleague has removed it.
    if (answer.status === 404) messageService.send({ type: 'EVENT_REMOVED', payload: undefined });
  });

  return {
    read,
    change(changes: Partial<EventDraft>) {
      draft = { ...draft, ...changes };
      show(changes);
      return save();
    },
    async remove() {
      removed = true;
      const answer = await removeReminder(id);
      removed = answer.ok;
      return answer;
    },
  };
}
