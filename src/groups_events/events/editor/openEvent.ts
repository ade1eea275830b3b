import type { Reminder } from '@/core/records/reminders';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { type EventDraft, eventActions, type SelectedEvent } from '@/core/store/event';
import { readingNow } from '@/core/time/readingNow';

import { draftOf } from './draft.logic';
import { type LiveEvent, liveEvent } from './liveEvent';

let openings = 0;
/** The event in the editor, unless it is a new one. */
let opened: LiveEvent | undefined;
let saving = Promise.resolve();

export const openedEvent = () => opened;

const show = (changes: Partial<SelectedEvent>) => void dispatch(eventActions.setSelectedEvent(changes));

function open(event: EventDraft & Pick<SelectedEvent, 'eventId'>, live?: LiveEvent) {
  opened = live;
  dispatch(eventActions.setSelectedEvent(null));
  show({ ...event, key: `event_${(openings += 1)}` });
  navigateTo('EVENT_EDIT');
}

/** An editor may close after the next one has opened: that one keeps its event. */
export function closeEvent(key: string) {
  if (getState().event.selectedEvent?.key !== key) return;
  opened = undefined;
  dispatch(eventActions.setSelectedEvent(null));
}

export const addEvent = () => open({ label: '', startDate: readingNow(), selectedGroups: [] });

export function editEvent(event: Reminder) {
  const live = liveEvent(event, (changes) => {
    if (opened === live) show(changes);
  });
  open({ eventId: event.id, ...draftOf(event) }, live);
  // The last change of an editor that has just closed may still be on its way.
  void saving.then(live.read);
}

/** An event of the server is saved with it. */
export function changeEvent(changes: Partial<EventDraft>) {
  if (opened) saving = opened.change(changes);
  else show(changes);
}
