import type { Id } from '@/core/records/common';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    ACTIVITY_FEED_NAVIGATOR: InRoom & { screen?: string };
    ACTIVITY_FEED_CHART_SCREEN: InRoom & { date?: string };
    ACTIVITY_FEED_DETAILS_SCREEN_V2: InRoom & { startTimestamp?: number | string };
    ACTIVITY_FEED_GALLERY_SCREEN: InRoom;
    ACTIVITY_FEED_FALSE_DETECTION: InRoom;
    ACTIVITY_FEED_DAILY_SUMMARY_SCREEN: InRoom & { dateString: string };
    ACTIVITY_FEED_SETTING_SCREEN: InRoom;
    ACTIVITY_FEED_WELLNESS_EVENT_EDIT_SCREEN: InRoom & { activeTab?: 'settings' | 'notifications' };
  }
}

interface InRoom {
  /** The room of the apartment whose TV box tells the events. */
  facility_sub_room_id?: Id;
}
