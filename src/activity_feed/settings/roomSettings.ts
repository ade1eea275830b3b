import { type Place, roomApi } from '@/core/api/roomApi';
import { tellUncertain } from '@/core/dialogs/tell';
import { isUncertain, type ServerResponse, settled } from '@/core/http/serverResponse';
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

function sendSwitch(id: string, setting: Place & { enable: boolean }) {
  if (id === SNEEZES) return roomApi.setSneezeDetectSetting(setting);
  if (id === VISION) return roomApi.setVelmoraTvVisionSetting(setting);
  return roomApi.setDailySummaryEmailSetting({ ...setting, type: id });
}

export async function saveSwitch(id: string, enable: boolean, place: Place): Promise<ServerResponse<unknown>> {
  const answer = await settled(
    await sendSwitch(id, { ...place, enable }),
    async () => (await readSwitch(id, place)) === enable,
  );
  if (answer.ok && id === VISION) noteVision(place, enable);
  return answer;
}

export const savePhotos = (place: Place, setting: EventSetting) =>
  roomApi.setActivityFeedPicSettings({ ...place, ...setting });
export const saveNotifications = (place: Place, setting: EventSetting) =>
  roomApi.setActivityFeedSettings({ ...place, ...setting });

/** Whether every one of them was saved. If not, the page that shows them reads what the server has. */
export async function allSaved(
  what: string,
  saves: readonly Promise<ServerResponse<unknown>>[],
  readAgain?: () => unknown,
) {
  const answers = await Promise.all(saves);
  const failed = answers.find(isUncertain) ?? answers.find(({ ok }) => !ok);
  if (!failed || failed.ok) return true;
  log.error(`error saving ${what}`, failed.data);
  if (readAgain) {
    tellUncertain(failed);
    void readAgain();
  }
  return false;
}
