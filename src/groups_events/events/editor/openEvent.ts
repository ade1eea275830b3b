import type { Reminder } from '@/core/records/reminders';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { type EventDraft, eventActions, type SelectedEvent } from '@/core/store/event';
import { readingNow } from '@/core/time/clockReading';

import { draftOf } from './draft.logic';
import { type LiveEvent, liveEvent } from './liveEvent';

/** The event in the editor, unless it is a new one. */
let open: LiveEvent | undefined;

export const openedEvent = () => open;

const show = (changes: Partial<SelectedEvent>) => void dispatch(eventActions.setSelectedEvent(changes));

export function closeEvent() {
  open = undefined;
  dispatch(eventActions.setSelectedEvent(null));
}

export function addEvent() {
  closeEvent();
  show({ label: '', startDate: readingNow(), selectedGroups: [] });
  navigateTo('EVENT_EDIT');
}

export function editEvent(event: Reminder) {
  closeEvent();
  const opened = liveEvent(event, (changes) => {
    if (open === opened) show(changes);
  });
  open = opened;
  show({ eventId: event.id, ...draftOf(event) });
  void opened.read();
  navigateTo('EVENT_EDIT');
}

/** An event of the server is saved with it. */
export const changeEvent = (changes: Partial<EventDraft>) => void (open ? open.change(changes) : show(changes));
