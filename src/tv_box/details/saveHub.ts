import { selectedCommunity } from '@/core/api/request';
import { roomApi } from '@/core/api/roomApi';
import { loadBoxes } from '@/core/community/loadCommunity';
import { tellFailure } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { isUncertain, mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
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
  /** Where it stands. */
  place: Id;
  /** All rooms of the apartment, by their own names. */
  rooms: readonly SubRoom[];
}

/** The move counts also when the screen that asked for it is gone. */
function followMove(room_id: Id, { switch_id, rooms }: Box, to: Id) {
  const facility_sub_room = rooms.find(({ id }) => sameId(id, to));
  if (!facility_sub_room) return;
  dispatch(roomActions.removeSwitchFromSubRoom({ apmtId: room_id, switchId: switch_id }));
  setTimeout(() => dispatch(roomActions.addSwitchToSubRoom({ room_id, facility_sub_room, switch_id })), NOTICE);
}

export const hubNow = async (resident_id: Id, facility_sub_room_id: Id) =>
  mapAnswer(await roomApi.getHubSettings({ resident_id, facility_sub_room_id }), hubValues);

/** What a form changes of a TV box that stands in an apartment: its settings, and where it stands. */
export function editsOfHub(resident_id: Id, room_id: Id, opened: HubValues) {
  let place = '';
  const editsFrom = (held: Partial<HubValues>) => editsOf<HubValues>(held, () => hubNow(resident_id, place));
  let edits = editsFrom(opened);
  return {
    isChanged: (values: HubValues) => edits.isChanged(values),
    /** Tells why it failed, unless only the settings were refused. Status 422: the box can't stand in the chosen room. */
    async save(box: Box, facility_sub_room_id: Id, values: HubValues): Promise<ServerResponse> {
      const { switch_id } = box;
      const community = selectedCommunity();
      const moves = !sameId(facility_sub_room_id, box.place);
      place = box.place;
      let payload: object | undefined;
      const answer = await edits.saveWhole(values, async (whole) => {
        if (moves) {
          const moved = await roomApi.updateSwitchSubRoom({ facility_sub_room_id, switch_id });
          if (!moved.ok) return moved;
          followMove(room_id, box, facility_sub_room_id);
          place = facility_sub_room_id;
        }
        const { video_call_audio_input, video_call_turn_on_camera, remote_backlight, sleep_timer } = whole as HubValues;
        const data = { facility_sub_room_id, video_call_audio_input, video_call_turn_on_camera };
        payload = { id: switch_id, data };
        return roomApi.setHubSettings({ resident_id, ...data, remote_backlight, sleep_timer });
      });
      if (answer.ok) {
        dispatch(socketActions.broadcastMessage({ type: 'HUBSETTING_UPDATED', recipient: 'user', community, payload }));
        return answer;
      }
      log.error('Error in setting hub settings');
      if (!payload || answer.reason !== 'rejected') tellFailure(answer, answer.data.error || 'Some Error Occurred.');
      // The box has moved without its settings: the next save sends all of them for the new room.
      if (moves && payload) edits = editsFrom({});
      else if (moves && isUncertain(answer)) void loadBoxes();
      return answer;
    },
  };
}
