import type { Id } from './common';

export type FeedEventType =
  | 'tv_on'
  | 'tv_off'
  | 'tv_unknown'
  | 'remote_used'
  | 'cc_on'
  | 'cc_off'
  | 'msp_connected'
  | 'msp_disconnected'
  | 'msp_not_calibrated'
  | 'msp_not_setup'
  | 'user_presence'
  | 'activity_unknown'
  | 'user_entered_room'
  | 'user_idle_prolonged_start'
  | 'user_idle_prolonged_end'
  | 'user_sitting_prolonged'
  | 'cough'
  | 'sneeze'
  | 'vtv_vision_enabled'
  | 'vtv_vision_disabled';

export type FeedItem = {
  id: Id;
  event_type: FeedEventType;
  /** With its UTC offset. */
  event_time: string;
  /** Stands in for `event_time` on "user_idle_prolonged_start". */
  event_start_time?: string;
  /** What caused a TV event. */
  triggered_by?: string;
  /** Extra state, or the reason why there is no photo (a key of `camMsgs`). */
  other_info?: string;
  media?: { id?: Id; url?: string } | null;
  /** How many events the item stands for. */
  count?: number;
  pose?: string;
  /** Keep-alive items are never shown. */
  heartbeat?: boolean;
  feedback_added?: boolean;
  media_deleted_at?: string | null;
  media_deleted_by?: string | null;
};

/** An event with its photo, as galleries page through them. */
export type FeedMediaEntry = Omit<FeedItem, 'media'> & { url?: string | null };

/** A day in a room, in the server's words. */
export type FeedSummary = {
  summary?: { activity?: string[]; tv?: string[] };
  multimedia?: SummaryPhoto[];
};
export type SummaryPhoto = FeedItem & { media_caption?: string; media_caption_time?: string };

export type FeedEventSetting = {
  resident_id: Id;
  facility_sub_room_id: Id;
  /** A `FeedEventType` or a key of the feed's settings. */
  event_type: string;
  enable: boolean;
  /** Such as "once" or "every_time". */
  frequency: string;
};
