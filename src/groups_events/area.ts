import { defineArea } from '@/core/routes/area';

/** The groups and care settings of a community, and its events. */
export const groupsEvents = defineArea({
  name: 'groups_events',
  screens: [
    // Groups

    // Events
    'EVENTS_HOME',
    'EVENT_ATTENDEES',
    'EVENT_EDIT',
    'EVENT_GROUPS',
    'EVENT_FILTER_SCREEN',
    'EVENT_SELECT_TIME_SCREEN',
  ],
  load: () => import('./groups_events.screens'),
});
