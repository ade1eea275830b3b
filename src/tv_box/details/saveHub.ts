import { selectedCommunity } from '@/core/api/request';
import { roomApi } from '@/core/api/roomApi';
import { loadBoxes } from '@/core/community/loadCommunity';
import { tellFailure, tellUncertain } from '@/core/dialogs/tell';
import { isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import type { SubRoom } from '@/core/records/rooms';
import { dispatch } from '@/core/store/access';
import { roomActions } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';

import { type HubValues, hubValues } from './hub.logic';

/** The server's own notice that the box has left its room comes first. */
const NOTICE = 500;

interface Box {
  switch_id: Id;
  res_id: Id;
  room_id: Id;
  /** Where it stands. */
  subRoom: SubRoom;
  /** All rooms of the apartment, by their own names. */
  rooms: readonly SubRoom[];
}

/** The move counts also when the screen that asked for it is gone. */
function followMove({ room_id, switch_id, rooms }: Box, roomId: Id) {
  const facility_sub_room = rooms.find(({ id }) => sameId(id, roomId));
  if (!facility_sub_room) return;
  dispatch(roomActions.removeSwitchFromSubRoom({ apmtId: room_id, switchId: switch_id }));
  setTimeout(() => dispatch(roomActions.addSwitchToSubRoom({ room_id, facility_sub_room, switch_id })), NOTICE);
}

/**
 * All settings are sent at once, so they begin with those there are now: others may have changed some, such as whether calls
 * turn on the camera. Status 422: the box can't stand in the room that was chosen.
 */
export async function saveHub(box: Box, changes: Partial<HubValues>): Promise<ServerResponse> {
  const { switch_id, res_id, subRoom } = box;
  const community = selectedCommunity();
  const now = await roomApi.getHubSettings({ resident_id: res_id, facility_sub_room_id: subRoom.id });
  if (!now.ok) {
    log.error('Error in loading hub settings');
    return { ...now, reason: 'notSent' };
  }
  const values = { ...hubValues(now.data, subRoom.id), ...changes };
  const { facility_sub_room_id, video_call_turn_on_camera, video_call_audio_input } = values;
  if (!sameId(facility_sub_room_id, subRoom.id)) {
    const moved = await roomApi.updateSwitchSubRoom({ facility_sub_room_id, switch_id });
    if (!moved.ok) {
      tellFailure(moved, moved.data.error || 'Some Error Occurred.');
      if (isUncertain(moved)) void loadBoxes();
      return moved;
    }
    followMove(box, facility_sub_room_id);
  }
  const answer = await roomApi.setHubSettings({
    resident_id: res_id,
    facility_sub_room_id,
    video_call_audio_input,
    video_call_turn_on_camera,
    remote_backlight: values.remote_backlight,
    sleep_timer: values.sleep_timer,
  });
  if (!answer.ok) {
    log.error('Error in setting hub settings');
    tellUncertain(answer);
    return answer;
  }
  const data = { facility_sub_room_id, video_call_turn_on_camera, video_call_audio_input };
  dispatch(
    socketActions.broadcastMessage({
      type: 'HUBSETTING_UPDATED',
      recipient: 'user',
      community,
      payload: { id: switch_id, data },
    }),
  );
  return answer;
}
