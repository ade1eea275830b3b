import type { EventTimeName } from './events/editor/draft.logic';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    EVENT_ATTENDEES: { reminder_id: number };
    EVENT_SELECT_TIME_SCREEN: { ctx: EventTimeName };
  }
}
