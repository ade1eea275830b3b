/*
 * Reads and changes apartments, the TV boxes placed in them, and the activity feed with its
 * settings. Each method turns its arguments into a route and fields for the helpers of `request`,
 * which check lists, leave out entries that lack a needed field, and repeat a change only if it
 * names a subject. That subject decides which changes compete: those about where a box stands
 * share one, while feed settings are kept apart by kind and box. Nothing is stored here; callers
 * get the answer and must look at `ok` before using its data.
 */
import { apiRoutes } from '@/core/http/apiRoutes';
import { log } from '@/core/logging/log';
import type { FeedEventSetting, FeedItem, FeedSummary } from '@/core/records/activityFeed';
import type { Id, Seconds } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';
import type { controlCenter, hubSetting, Room, sourceDevices, SubRoom } from '@/core/records/rooms';

import { get, here, type NewPicture, post, put, remove, withPicture } from './request';

const { activityFeed, dashboard, resident, room, usageMode } = apiRoutes;

/** Where a TV box watches over somebody. */
export type Place = { resident_id: Id; facility_sub_room_id: Id };
/**
 * The same shape is read and saved. The ids of the place are added only for saving, through
 * `Place`.
 */
export type ActivityLevelSettings = {
  healthy_sitting_max_mins?: number;
  show_msg_on_tv?: boolean;
  msg_title?: string;
  msg_desc?: string;
};
/**
 * The app's own names. `getFeedItemV2` translates them one by one, so a field added here reaches
 * the server only once it is listed there too.
 */
interface FeedQuery {
  resId: Id;
  facilitySubRoomId: Id;
  startTimestamp?: Seconds;
  endTimestamp?: Seconds;
  activityType?: 'ambient' | 'non_ambient';
  multimedia?: boolean;
  includeOngoingEvent?: boolean;
  /** Only the newest few, whenever they were. */
  latest?: boolean;
}

/** Apartments and community spaces, the TV boxes in them, and what these saw. */
export const roomApi = {
  listRooms: (facility_id: Id) => get<{ rooms: Room[] }>(room.list, { facility_id }, { list: 'rooms', needs: ['id'] }),
  // The query names a room, so a 403 also sends PLACE_REFUSED on the bus.
  roomDetails: (room_id: Id) => get<Room>(room.details, { room_id }),
  updateRoom(
    { profile_picture, ...fields }: { profile_picture?: NewPicture; [field: string]: unknown },
    exists: boolean,
  ) {
    log.debug('updateRoom', fields, profile_picture);
    const form = withPicture(fields, 'profile_picture', profile_picture);
    // Saving a known room twice leaves the same result. Adding one has no subject, since a repeat
    // could create a second room.
    return exists
      ? put<{ id?: Id | number }>(room.update, form, { sets: ['room', fields.room_id] })
      : post<{ id?: Id | number }>(room.add, form);
  },
  // Also counts as done when a repeat is answered with 404, the sign that the room is gone.
  deleteRoom: (room_id: Id) => remove(room.remove, { room_id }),
  getResidents: (room_id: Id) =>
    get<{ residents: Resident[] }>(room.getResidents, { room_id }, { list: 'residents', needs: ['id'] }),
  // The same endpoint as `residentApi.isActive`, asked by room instead of by resident.
  isActive: (room_id: Id) => get<{ active: boolean }>(resident.active, { room_id }),

  getSwitches: (room_id: Id) =>
    get<{ switches: controlCenter[] }>(room.getSwitches, { room_id }, { list: 'switches', needs: ['id'] }),
  // The ids travel as one value: ['4', '7'] becomes "4,7".
  getSwitchesOnlineStatus: (roomIds: Id[]) =>
    get<Record<Id, Record<Id, boolean>>>(dashboard.get_switches_online_status, { room_ids: roomIds.join(',') }),
  // Shares the subject ['place', switch_id] with the two methods below. If box 9 is taken out and
  // then put elsewhere, a late repeat of the removal can't overtake the newer move. It isn't
  // `alone`, as somebody else may put the box back meanwhile.
  removeSwitchFromRoom: ({ room_id, switch_id }: { room_id: Id; switch_id: Id }) =>
    post(room.removeSwitch, { room_id, switch_id }, { removes: ['place', switch_id] }),
  // Only the box's id is picked out, so other fields of the object passed in are not sent.
  removeSwitchFromSubRoom: ({ switch_id }: { switch_id: Id }) =>
    post(room.removeSwitchSubRoom, { switch_id }, { removes: ['place', switch_id] }),
  updateSwitchSubRoom: (fields: { facility_sub_room_id: Id; switch_id: Id }) =>
    post(dashboard.update_switch_sub_room, fields, { sets: ['place', fields.switch_id] }),
  getEmptySubRooms: (query: { room_id: Id; facility_id?: Id }) =>
    get<{ facility_sub_rooms: SubRoom[] }>(dashboard.get_empty_sub_rooms, here(query), {
      list: 'facility_sub_rooms',
      needs: ['id'],
    }),
  // The body is the list itself. Entries whose `facility_sub_room` is null or missing are dropped,
  // so each one returned belongs to a place.
  getCurrentSourceDevice: (room_id: Id) =>
    get<sourceDevices>(usageMode.current_source_devices, { room_id }, { list: true, needs: ['facility_sub_room'] }),
  getHubSettings: (query: Place & { facility_id?: Id }) =>
    get<hubSetting[]>(dashboard.get_sub_room_hub_settings, here(query), { list: true, needs: ['setting_name'] }),
  // The subject names the box but no setting, so any two saves for one box count as changes of the
  // same thing.
  setHubSettings: (fields: Place & Record<hubSetting['setting_name'], hubSetting['value']>) =>
    post(dashboard.set_sub_room_hub_settings, fields, {
      sets: ['TV box settings', fields.facility_sub_room_id],
    }),

  // `latest` goes out as true or not at all: false is turned into undefined. Entries need an id
  // and a time, and if none of them has both, the answer fails instead of looking like a quiet
  // day.
  getFeedItemV2: (query: FeedQuery) =>
    get<{ data: FeedItem[] }>(
      activityFeed.get_feed_item,
      {
        resident_id: query.resId,
        facility_sub_room_id: query.facilitySubRoomId,
        start_timestamp: query.startTimestamp,
        end_timestamp: query.endTimestamp,
        version: 2,
        activity_type: query.activityType,
        multimedia: query.multimedia,
        include_ongoing_event: query.includeOngoingEvent,
        latest: query.latest || undefined,
      },
      { logResponse: false, list: 'data', needs: ['id', 'event_time'] },
    ),
  // Pages by `last_id`, not by `page`, so the allowance that `get` makes for later pages doesn't
  // apply: a further page with only odd entries fails as "unreadable".
  getActivityFeedMedia: (query: Place & { last_id?: Id; reverse?: boolean; per_page: number }) =>
    get<{ data: FeedItem[] }>(activityFeed.get_activity_feed_media, query, {
      list: 'data',
      needs: ['id', 'event_time'],
      logResponse: false,
    }),
  /** One photo, or all of the place: the server takes a missing id for all, so "all" has to be said here. */
  async deleteActivityFeedMedia({ activity_id, ...place }: Place & { activity_id: Id | 'all' }) {
    // Has to come before any request: an id that is undefined or empty would otherwise go out as a
    // request to delete every photo.
    if (!activity_id)
      return { ok: false as const, reason: 'notSent' as const, data: { error: 'No photo was chosen.' } };
    const route = activityFeed.delete_activity_feed_media;
    // Sent a second time, it would also delete photos that have come since.
    if (activity_id === 'all') return post(route, place);
    // One photo can be removed twice without harm: a 404 means it's gone, and as nobody can bring
    // it back, the request may be repeated even after a long wait.
    return post(route, { ...place, activity_id }, { removes: ['photo', activity_id], alone: true });
  },
  /** By day, as "yyyy-M-d". */
  getActivityFeedCount: (query: { residentId: Id; subRoomId: Id; startDate: string; endDate: string }) =>
    get<Record<string, unknown>>(activityFeed.get_activity_feed_count, {
      resident_id: query.residentId,
      facility_sub_room_id: query.subRoomId,
      start_date: query.startDate,
      end_date: query.endDate,
    }),
  getActivityFeedDailySummary: (query: Place & { date: string }) =>
    get<FeedSummary>(activityFeed.get_activity_feed_summary, query, { logResponse: false }),

  getActivityFeedSettings: (query: Place) =>
    get<{ data: FeedEventSetting[] }>(activityFeed.get_activity_feed_settings, query, {
      list: 'data',
      needs: ['event_type'],
    }),
  // Each kind of event has its own subject. Saves of kinds A and B for box 7 don't compete, while
  // two saves of kind A do.
  setActivityFeedSettings: (setting: FeedEventSetting) =>
    post(activityFeed.set_activity_feed_settings, setting, {
      sets: ['feed', setting.event_type, setting.facility_sub_room_id],
    }),
  /** None: the feed is not set up. */
  getActivityFeedPicSettings: (query: Place) =>
    get<{ data: FeedEventSetting[] }>(activityFeed.get_activity_feed_pic_settings, query, {
      list: 'data',
      needs: ['event_type'],
    }),
  // The label differs from that of `setActivityFeedSettings`, so a photo setting and a feed
  // setting for the same event and box don't replace each other.
  setActivityFeedPicSettings: (setting: FeedEventSetting) =>
    post(activityFeed.set_activity_feed_pic_settings, setting, {
      sets: ['feed photos', setting.event_type, setting.facility_sub_room_id],
    }),
  getActivityLevelSettings: (query: Place) =>
    get<ActivityLevelSettings>(activityFeed.get_activity_level_settings, query),
  // All levels of a box are saved under one subject, whichever of them the caller has filled in.
  setActivityLevelSettings: (settings: Place & ActivityLevelSettings) =>
    post(activityFeed.set_activity_level_settings, settings, {
      sets: ['activity level', settings.facility_sub_room_id],
    }),
  getHealthySittingMinutes: ({ resident_id }: { resident_id: Id }) =>
    get<{ healthy_sitting_max_mins?: number }>(activityFeed.get_healthy_sitting_minutes, { resident_id }),
  // Kept per resident, not per box, hence the resident's id in the subject.
  setHealthySittingMinutes: (fields: { resident_id: Id; healthy_sitting_max_mins: number }) =>
    post(activityFeed.set_healthy_sitting_mins, fields, { sets: ['sitting', fields.resident_id] }),
  // The answer's data is a bare boolean. False means switched off, not failed; only `ok` tells of
  // a failure.
  getVelmoraTvVisionSetting: (query: Place) => get<boolean>(activityFeed.get_velmora_tv_vision_setting, query),
  setVelmoraTvVisionSetting: (setting: Place & { enable: boolean }) =>
    post(activityFeed.set_velmora_tv_vision_setting, setting, { sets: ['vision', setting.facility_sub_room_id] }),
  // A bare boolean as well, so test `ok` first here too.
  getSneezeDetectSetting: (query: Place) => get<boolean>(activityFeed.get_sneeze_cough_detection_setting, query),
  setSneezeDetectSetting: (setting: Place & { enable: boolean }) =>
    post(activityFeed.sneeze_cough_detection_setting, setting, { sets: ['sneezes', setting.facility_sub_room_id] }),
  // Unlike the two settings above, the value comes inside a record, as `enable`. `type` says which
  // e-mail is meant.
  getEmailSetting: (query: Place & { type: string }) => get<{ enable: boolean }>(activityFeed.get_email_setting, query),
  // With `type` in the subject, switching one kind of e-mail doesn't compete with switching
  // another for the same box.
  setDailySummaryEmailSetting: (setting: Place & { enable: boolean; type: string }) =>
    post(activityFeed.set_daily_summary_email_setting, setting, {
      sets: ['e-mails', setting.type, setting.facility_sub_room_id],
    }),
};
