import { reminderApi } from '@/core/api/reminderApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { inTurn } from '@/core/http/inTurn';
import type { Failure } from '@/core/http/serverResponse';
import type { Reminder } from '@/core/records/reminders';
import type { EventDraft, SelectedEvent } from '@/core/store/event';
import { wait } from '@/core/time/wait';
import { removeReminder } from '@/reminders/shared/removeReminder';

import { caughtUp, draftOf, problemIn, requestOf } from './draft.logic';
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
  let known = draftOf(event);
  let draft = known;
  let removed = false;
  let savedAt = 0;

  const catchUp = async () => {
    const [details, subscribers] = await Promise.all([
      reminderApi.getDetails(id),
      reminderApi.listReminderSubscribers({ reminder_id: id }),
    ]);
    if (!details.ok) return details;
    if (!subscribers.ok) return subscribers;
    const now = { ...draftOf(details.data), selectedGroups: subscribers.data.groups ?? [] };
    draft = caughtUp(draft, known, now);
    known = now;
    stored = details.data;
    show(draft);
    return undefined;
  };
  let reading: ReturnType<typeof catchUp> | undefined;
  /** Gives back why it couldn't. */
  const read = () => (reading ??= catchUp().finally(() => (reading = undefined)));

  const send = async () => {
    const problem = problemIn(draft, false);
    show({ problem });
    if (problem || removed) return undefined;
    const sent = draft;
    const answer = await reminderApi.updateReminder(requestOf(sent, community, stored));
    if (!answer.ok) return answer;
    known = sent;
    messageService.send({ type: 'EVENT_UPDATED', payload: undefined });
    return undefined;
  };

  const attempt = async (): Promise<Failure | undefined> => {
    const unread = await read();
    return unread ? { ...unread, reason: 'notSent' } : send();
  };
  const save = inTurn(async () => {
    await wait(Math.max(0, savedAt + PAUSE - Date.now()));
    let failure = await attempt();
    if (failure && failure.reason !== 'rejected') {
      // It may have been saved all the same. Once more does no harm, and the list has to hear of it.
      const again = await attempt();
      if (again?.reason !== 'notSent') failure = again;
    }
    savedAt = Date.now();
    if (!failure || removed) return;
    tellFailureBriefly(failure, 'Create Event Failure');
    // A colleague has removed it.
    if (failure.status === 404) messageService.send({ type: 'EVENT_REMOVED', payload: undefined });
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
