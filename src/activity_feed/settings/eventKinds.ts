/*
 * A table that lets the same loading and saving code serve photos and notifications: each kind
 * names its server texts, the list of questions in them, and the calls that read and save its
 * settings.
 */
import { roomApi } from '@/core/api/roomApi';

import type { Question } from './ChoiceCard';
import { saveNotifications, savePhotos } from './roomSettings';

export interface EventTexts {
  heading?: string;
  desc?: string;
  setting_info?: string;
  info_modal_body?: string;
  picture_settings?: Question[];
  notification_settings?: Question[];
  bottom_text?: string;
}

/** What can be chosen for each event: a photo, or a notification. */
export const eventKinds = {
  photos: {
    texts: 'activity_feed_wellness_event_screen',
    questions: 'picture_settings',
    record: 'picture_setting',
    what: 'picture settings.',
    read: roomApi.getActivityFeedPicSettings,
    save: savePhotos,
  },
  notifications: {
    texts: 'activity_feed_wellness_event_notifications_screenV2',
    questions: 'notification_settings',
    record: 'notification_setting',
    what: 'notification settings.',
    read: roomApi.getActivityFeedSettings,
    save: saveNotifications,
  },
} as const;

/**
 * Follows the keys of the table, so a new entry there is a valid kind at once.
 */
export type EventKind = keyof typeof eventKinds;
