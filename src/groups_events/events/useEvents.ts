import { useMemo } from 'react';

import { reminderApi } from '@/core/api/reminderApi';
import { selectedCommunity } from '@/core/api/request';
import { useBus } from '@/core/bus/useBus';
import { useInTurn } from '@/core/http/useInTurn';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { eventActions } from '@/core/store/event';
import { useReminderList } from '@/reminders/shared/useReminderList';

import { eventsIn, sortedEvents } from './events.logic';

/** The community's events in the order that the user chose; none until they are loaded. */
export function useEvents() {
  const community = useAppSelector(({ user }) => user.selectedCommunityId);
  const load = useReminderList({
    request: () => reminderApi.listReminders(),
    store: (reminders) => dispatch(eventActions.setEvents(eventsIn(reminders))),
    isCurrent: () => community === selectedCommunity(),
  });
  const reload = useInTurn(async () => load.reload());
  useBus({ EVENT_ADDED: reload, EVENT_UPDATED: reload, EVENT_REMOVED: reload });

  const all = useAppSelector(({ event }) => event.events);
  const [order] = useAppSelector(({ navigation }) => navigation.events?.selectedFilter) ?? [];
  const events = useMemo(() => (all ? sortedEvents(all, order?.id) : undefined), [all, order?.id]);
  return { events, order: order?.name ?? '', load };
}
