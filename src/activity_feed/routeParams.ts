/*
 * Adds the activity feed's screens to the `RouteParams` of `navigateTo`, so that the params of
 * each are checked by the compiler. It holds types only and leaves nothing at run time.
 */
import type { Id } from '@/core/records/common';

/**
 * Merges with the interface declared there rather than replacing it. The import above keeps this
 * file a module, which such an augmentation needs.
 */
declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    ACTIVITY_FEED_NAVIGATOR: InRoom & { screen?: string };
    ACTIVITY_FEED_CHART_SCREEN: InRoom & { date?: string };
    /**
     * A string is allowed too, so a reader must convert it before calculating.
     */
    ACTIVITY_FEED_DETAILS_SCREEN_V2: InRoom & { startTimestamp?: number | string };
    ACTIVITY_FEED_GALLERY_SCREEN: InRoom;
    ACTIVITY_FEED_FALSE_DETECTION: InRoom;
    /**
     * `dateString` is the one param here that a caller can't leave out.
     */
    ACTIVITY_FEED_DAILY_SUMMARY_SCREEN: InRoom & { dateString: string };
    ACTIVITY_FEED_SETTING_SCREEN: InRoom;
    ACTIVITY_FEED_WELLNESS_EVENT_EDIT_SCREEN: InRoom & { activeTab?: 'settings' | 'notifications' };
    ACTIVITY_FEED_PICTURE_SETTING_SCREEN: RoomSettings;
    ACTIVITY_FEED_EVENT_ACTION_SCREEN: RoomSettings;
    ACTIVITY_FEED_ACTIVITY_LEVEL_SCREEN: RoomSettings;
    INTRO_TO_ACTIVITY_LEVEL_EVENT_ACTIONS_SCREEN: RoomSettings;
    SETUP_LENGTH_OF_SITTING_TIME_SCREEN: RoomSettings;
    SETUP_PHOTO_FOR_PROLONGED_SITTING_SCREEN: RoomSettings;
    SETUP_NOTIFICATION_FOR_PROLONGED_SITTING_SCREEN: RoomSettings;
    SETUP_MESSAGE_FOR_PROLONGED_SITTING_SCREEN: RoomSettings;
  }
}

/** Without `mode`, part of the first set-up of a room. */
type RoomSettings = InRoom & { mode?: 'edit' };

interface InRoom {
  /** The room of the apartment whose TV box tells the events. */
  facility_sub_room_id?: Id;
}
