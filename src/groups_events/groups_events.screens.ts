import { EventAttendeesScreen } from './events/attendees/EventAttendeesScreen';
import { EventEditScreen } from './events/editor/EventEditScreen';
import { EventGroupsScreen } from './events/editor/EventGroupsScreen';
import { EventSelectTimeScreen } from './events/editor/EventSelectTimeScreen';
import { EventFilterScreen } from './events/EventFilterScreen';
import { EventsHomeScreen } from './events/EventsHomeScreen';

export const screens = {
  // Groups

  // Events
  EVENTS_HOME: EventsHomeScreen,
  EVENT_ATTENDEES: EventAttendeesScreen,
  EVENT_EDIT: EventEditScreen,
  EVENT_GROUPS: EventGroupsScreen,
  EVENT_FILTER_SCREEN: EventFilterScreen,
  EVENT_SELECT_TIME_SCREEN: EventSelectTimeScreen,
};
