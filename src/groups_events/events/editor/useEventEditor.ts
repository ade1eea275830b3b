import { useEffect, useState } from 'react';

import { reminderApi } from '@/core/api/reminderApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { ask } from '@/core/dialogs/ask';
import { tellError } from '@/core/dialogs/tell';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { eventActions, type SelectedEvent } from '@/core/store/event';
import { createReminder } from '@/reminders/shared/createReminder';

import { problemIn, requestOf } from './draft.logic';
import { closeEvent, openedEvent } from './openEvent';
import { tellBriefly, tellFailureBriefly } from './tellBriefly';

/** A page that nobody opened from the list, as by the browser's own buttons. */
const blank: SelectedEvent = { key: '', label: '', selectedGroups: [] };

export function useEventEditor() {
  const event = useAppSelector((state) => state.event.selectedEvent) ?? blank;
  const { busy, cover, close } = useBusy();
  const [key] = useState(event.key);
  const content = JSON.stringify({ ...event, problem: undefined });
  const [opened] = useState(content);
  // An event that exists already is saved with every change.
  const unsaved = event.eventId === undefined && content !== opened;
  useEffect(() => () => closeEvent(key), [key]);

  const create = async () => {
    const problem = problemIn(event, true);
    dispatch(eventActions.setSelectedEvent({ problem }));
    if (problem) return;
    const request = requestOf(event, selectedCommunity());
    const known = getState().event.events ?? [];
    const answer = await cover(createReminder({ key, request, known, list: reminderApi.listReminders }));
    if (!answer.ok) return tellFailureBriefly(answer, 'Create Event Failure');
    tellBriefly('Add Event', 'Event added successfully');
    messageService.send({ type: 'EVENT_ADDED', payload: undefined });
    close();
  };

  const remove = async () => {
    const opened = openedEvent();
    const sure = await ask({
      version: 2,
      id: 'removeEvent',
      heading: 'Remove',
      body: ['Are you sure you want to remove this event?'],
      submitTxt: 'OK',
      cancelTxt: 'Cancel',
    });
    if (!sure || !opened) return;
    const answer = await cover(opened.remove());
    if (!answer.ok) return tellFailureBriefly(answer, 'Remove Event Failure');
    tellBriefly('Remove Event', 'Event removed successfully.');
    messageService.send({ type: 'EVENT_REMOVED', payload: undefined });
    close();
  };

  /** Choosing begins with those that it has: the choice is saved as a whole. */
  const chooseGroups = async () => {
    const isHere = rememberPlace();
    const opened = openedEvent();
    const unread = opened && !event.selectedGroups && (await cover(opened.read()));
    if (!isHere()) return;
    if (unread) tellError(unread.data.error ?? 'The groups can’t be loaded.');
    else navigateTo('EVENT_GROUPS');
  };
  return { event, unsaved, busy, create, remove, chooseGroups, close };
}
