import type { FeedMediaEntry } from '@/core/records/activityFeed';
import type { Id } from '@/core/records/common';
import type { SubRoom } from '@/core/records/rooms';

import { declareSlice } from './declareSlice';

/** A choice for an event; of a sitting time and a message on the TV with what else belongs to it. */
export interface SetupEntry {
  event_type: string;
  enable: boolean;
  frequency: string;
  category?: string;
  desc?: string;
  formData?: { title: string; message: string };
}

/** What the set-up collects for one room, step by step. */
export interface FeedSetup {
  enable_velmora_tv_vision?: boolean;
  pic_setting_done?: boolean;
  picture_setting?: SetupEntry[];
  notification_setting?: SetupEntry[];
  activity_level_notification?: SetupEntry[];
  sitting_time?: SetupEntry[];
  prolonged_picture_setting?: SetupEntry[];
  prolonged_notification_setting?: SetupEntry[];
  message?: SetupEntry[];
  action_notification_setting?: Record<string, SetupEntry[] | undefined>;
}

const initial = {
  roomsToSetup: [] as SubRoom[],
  selectedRoom: null as SubRoom | null,
  feedSetupData: null as FeedSetup | null,
  /** The photo with which the gallery opens. */
  gallery: [] as FeedMediaEntry[],
  /** Lines of text behind the info icons, and the words for the events. */
  activityInfo: {} as Record<string, string[] | string | undefined>,
  activityText: {} as Record<string, { title?: string; description?: string } | undefined>,
  sittingHours: 0,
  /** Which events notify the user. */
  eventIdToNotifiyMe: {} as Record<string, boolean>,
  /** By room. Absent: off, or not known yet. */
  isVelmoraTvVisionEnabled: {} as Record<Id, boolean>,
  deletedMedia: [] as Id[],
  isImageFullScreen: false,
  /** Address of the picture being looked at. */
  media: null as string | null,
  /** The event that is reported as wrong. */
  feedItem: [] as FeedMediaEntry[],
  refetchData: false,
};

export const activityFeed = declareSlice({
  name: 'activityFeed',
  scope: 'community',
  initial,
  actions: {
    setEventIdToNotifyMe(state, events: Record<string, boolean>) {
      state.eventIdToNotifiyMe = events;
    },
    updateFeedSetupData(state, fields: FeedSetup) {
      state.feedSetupData = { ...state.feedSetupData, ...fields };
    },
    setIsVelmoraTvVisionEnabled(state, { subRoomId, enable }: { subRoomId: Id; enable: boolean }) {
      state.isVelmoraTvVisionEnabled[subRoomId] = enable;
    },
    updateDeletedMedia(state, id: Id) {
      state.deletedMedia.push(id);
    },
  },
});

export const activityFeedActions = activityFeed.actions;
