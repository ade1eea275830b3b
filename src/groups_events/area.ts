import { defineArea } from '@/core/routes/area';

/** The groups and care settings of a community, and its events. */
export const groupsEvents = defineArea({
  name: 'groups_events',
  screens: [
    // Groups

    // Events
  ],
  load: () => import('./groups_events.screens'),
});
