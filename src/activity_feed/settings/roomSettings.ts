import { type Place, roomApi } from '@/core/api/roomApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';

import type { EventSetting } from './choice.logic';

/** The switches of a room by the names that the server gives them; any further name is an e-mail of that type. */
export const VISION = 'velmora_tv_setting';
export const SNEEZES = 'sneeze_detection';
export const SUMMARY_MAIL = 'recv_daily_summary_email';

/** The home and the day's chart show people only while the camera may notice them. */
const noteVision = ({ facility_sub_room_id: subRoomId }: Place, enable: boolean) =>
  void dispatch(activityFeedActions.setIsVelmoraTvVisionEnabled({ subRoomId, enable }));

/** Nothing where the server couldn't be asked. */
export async function readSwitch(id: string, place: Place): Promise<boolean | undefined> {
  if (id === VISION || id === SNEEZES) {
    const answer = await (id === VISION
      ? roomApi.getVelmoraTvVisionSetting(place)
      : roomApi.getSneezeDetectSetting(place));
    if (answer.ok && id === VISION) noteVision(place, answer.data === true);
    return answer.ok ? answer.data === true : undefined;
  }
  const answer = await roomApi.getEmailSetting({ ...place, type: id });
  return answer.ok ? answer.data.enable === true : undefined;
}

export async function saveSwitch(id: string, enable: boolean, place: Place): Promise<ServerResponse<unknown>> {
  if (id === SNEEZES) return roomApi.setSneezeDetectSetting({ ...place, enable });
  if (id !== VISION) return roomApi.setDailySummaryEmailSetting({ ...place, enable, type: id });
  const answer = await roomApi.setVelmoraTvVisionSetting({ ...place, enable });
  if (answer.ok) noteVision(place, enable);
  return answer;
}

export const savePhotos = (place: Place, setting: EventSetting) =>
  roomApi.setActivityFeedPicSettings({ ...place, ...setting });
export const saveNotifications = (place: Place, setting: EventSetting) =>
  roomApi.setActivityFeedSettings({ ...place, ...setting });

/** Whether every one of them was saved. */
export async function allSaved(what: string, saves: readonly Promise<ServerResponse<unknown>>[]) {
  const answers = await Promise.all(saves);
  const refused = answers.find(({ ok }) => !ok);
  if (refused && !refused.ok) log.error(`error saving ${what}`, refused.data);
  return !refused;
}
