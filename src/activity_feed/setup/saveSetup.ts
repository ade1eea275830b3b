import type { Place } from '@/core/api/roomApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { FeedSetup } from '@/core/store/activityFeed';

import type { EventSetting } from '../settings/choice.logic';
import { allSaved, saveNotifications, savePhotos, saveSwitch, SUMMARY_MAIL, VISION } from '../settings/roomSettings';

type Save = (place: Place, setting: EventSetting) => Promise<ServerResponse<unknown>>;

/** Where the lists of a set-up go. */
const lists: Readonly<Record<string, Save>> = {
  picture_setting: savePhotos,
  notification_setting: saveNotifications,
};

/** Saves what was chosen for a room; whether all of it arrived. */
export function saveSetup(record: FeedSetup, place: Place, zorvek: boolean, dailyMail: boolean) {
  const saves = Object.entries(record).flatMap(([key, settings]) => {
    const save = lists[key];
    return save ? (settings as EventSetting[]).map((setting) => save(place, setting)) : [];
  });
  if (zorvek) saves.unshift(saveSwitch(VISION, record.enable_velmora_tv_vision === true, place));
  return allSaved('the set-up of the feed', [...saves, saveSwitch(SUMMARY_MAIL, dailyMail, place)]);
}
