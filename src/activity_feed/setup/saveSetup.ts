/*
 * Turns the record gathered by the set-up pages into requests to the server for one room. Each
 * entry of a list goes through the saver that suits it, and saveSetup hands all the promises to
 * allSaved together. The savers are called while the array is being built and none is awaited, so
 * no request may rely on an earlier one having finished.
 */
import { type Place, roomApi } from '@/core/api/roomApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { FeedSetup, SetupEntry } from '@/core/store/activityFeed';

import { allSaved, saveNotifications, savePhotos, saveSwitch, SUMMARY_MAIL, VISION } from '../settings/roomSettings';

/**
 * The whole record comes along because a message is sent with the sitting time, which its own
 * entry lacks.
 */
type Save = (place: Place, entry: SetupEntry, record: FeedSetup) => Promise<ServerResponse<unknown>>;

/**
 * Of the place only the resident is sent, not the room. A frequency of '90' becomes the number 90.
 */
export const saveSittingTime = ({ resident_id }: Place, { frequency }: SetupEntry) =>
  roomApi.setHealthySittingMinutes({ resident_id, healthy_sitting_max_mins: Number(frequency) });

/** The card that the TV shows to who has been sitting for long. */
export const saveMessage = (place: Place, { enable, formData }: SetupEntry, { sitting_time }: FeedSetup) =>
  roomApi.setActivityLevelSettings({
    ...place,
    healthy_sitting_max_mins: sitting_time?.[0] ? Number(sitting_time[0].frequency) : undefined,
    show_msg_on_tv: enable,
    ...(enable ? { msg_title: formData?.title, msg_desc: formData?.message } : null),
  });

const photo: Save = (place, { event_type, enable, frequency }) => savePhotos(place, { event_type, enable, frequency });
const notification: Save = (place, { event_type, enable, frequency }) =>
  saveNotifications(place, { event_type, enable, frequency });
/**
 * A category without a saver here makes saveEntry give undefined, so callers must allow for there
 * being no request.
 */
const byCategory: Readonly<Record<string, Save | undefined>> = { picture: photo, notification, message: saveMessage };

/** An answer about long sitting, by what it is about. */
export const saveEntry = (place: Place, entry: SetupEntry, record: FeedSetup) =>
  byCategory[entry.category ?? '']?.(place, entry, record);

const lists: readonly [keyof FeedSetup, Save][] = [
  ['picture_setting', photo],
  ['prolonged_picture_setting', photo],
  ['notification_setting', notification],
  ['activity_level_notification', notification],
  ['prolonged_notification_setting', notification],
  ['message', saveMessage],
];

/**
 * A missing list counts as empty. Two photo entries and one message give a flat array of three
 * promises. Pass `wanted` to save only some of the lists.
 */
export const saveLists = (record: FeedSetup, place: Place, wanted = lists) =>
  wanted.flatMap(([key, save]) => ((record[key] ?? []) as SetupEntry[]).map((entry) => save(place, entry, record)));

/** Saves what was chosen for a room; whether all of it arrived. */
export function saveSetup(record: FeedSetup, place: Place, zorvek: boolean, dailyMail: boolean) {
  const { event = [], action = [] } = record.action_notification_setting ?? {};
  // The actions get a record made of `event` alone, so a message among them takes its minutes from
  // the first event there, not from the record's own sitting_time.
  return allSaved('the set-up of the feed', [
    ...(zorvek ? [saveSwitch(VISION, record.enable_velmora_tv_vision === true, place)] : []),
    ...saveLists(record, place),
    ...event.map((entry) => saveSittingTime(place, entry)),
    ...action.flatMap((entry) => saveEntry(place, entry, { sitting_time: event }) ?? []),
    saveSwitch(SUMMARY_MAIL, dailyMail, place),
  ]);
}
