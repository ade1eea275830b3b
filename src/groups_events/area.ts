import { persistent } from '@/core/community/persistent';
import { runtime } from '@/core/config/runtime';
import { defineArea } from '@/core/routes/area';
import { getState } from '@/core/store/access';

import { loadGroups } from './shared/loadGroups';

const loadAnew = persistent(loadGroups, () => {});

/** The groups and care settings of a community, and its events. */
export const groupsEvents = defineArea({
  name: 'groups_events',
  screens: [
    // Groups
    'GROUPS_INDEX',
    'CREATE_GROUP',
    'EDIT_CARE_SETTINGS',
    'GROUP_FILTER_SCREEN',
    'GROUP_CHAT_SCREEN',
    'GROUP_MEMBER_SELECT',
    'CARE_SETTING_MEMBER_SELECT',

    // Events
    'EVENTS_HOME',
    'EVENT_ATTENDEES',
    'EVENT_EDIT',
    'EVENT_GROUPS',
    'EVENT_FILTER_SCREEN',
    'EVENT_SELECT_TIME_SCREEN',
  ],
  load: () => import('./groups_events.screens'),
  handlers: {
    GROUP_UPDATED(_, { sessionId }) {
      // The sender hears itself, and has loaded them already.
      if (getState().group.groups && !(sessionId && sessionId === runtime.sessionId)) void loadAnew();
    },
  },
});
