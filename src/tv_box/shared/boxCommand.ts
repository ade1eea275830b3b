import { boxCommandApi } from '@/core/api/boxCommandApi';
import { roomApi } from '@/core/api/roomApi';
import { loadBoxes } from '@/core/community/loadCommunity';
import { ask } from '@/core/dialogs/ask';
import { tell, tellFailure, tellUncertain } from '@/core/dialogs/tell';
import { type ServerResponse, settled } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import type { popupAlert } from '@/core/records/dialogs';
import type { apmtSwitches } from '@/core/records/rooms';
import { dispatch, getState } from '@/core/store/access';
import { apmtSelector, roomActions } from '@/core/store/room';
import { dangerous } from '@/ui/popups/dangerous';

export type MaintenanceCommand = 'reboot' | 'firmware_upgrade' | 're_pair_remote';

export const questions = {
  rebootCC: { heading: 'Restart Console', body: ['Are you sure you want to Restart this Console?'] },
  updateCC: { heading: 'Update FW', body: ['Are you sure you want to Update Firmware for this Box?'] },
  removeCC: { heading: 'Remove from Room', body: ['Are you sure you want to remove this Box from this room?'] },
  unPairRemote: {
    heading: 'Unpair your VelmoraTV Remote?',
    body: [
      'This will remove your currently paired VelmoraTV remote and start the process of pairing a new one.\nIf you don’t want to pair a new remote, please cancel.',
    ],
    submitTxt: 'Unpair Remote',
    type: 'error',
    ...dangerous,
  },
} satisfies Record<string, popupAlert>;

/** Whether the user wants this done to this TV box; nobody else's answer counts. */
export const confirm = async (id: keyof typeof questions, boxId: Id, words: popupAlert = {}) =>
  Boolean(await ask({ submitTxt: 'OK', cancelTxt: 'Cancel', ...questions[id], ...words, id, data: boxId, version: 2 }));

/** How a list or a page says what came of a command. */
interface ResultHeadings {
  sent: string;
  failed: string;
  type?: popupAlert['type'];
}

/** Sent once: a box that is offline doesn't get it later. */
export async function sendMaintenance(command: MaintenanceCommand, boxId: Id, { sent, failed, type }: ResultHeadings) {
  const answer = await boxCommandApi.sendCommand({ command, data: {} }, boxId);
  if (answer.ok) tell(sent, 'Command sent to control center.', { type });
  else tellFailure(answer, 'Error sending command to control center.', failed);
}

/** What nobody answered is said to be unknown; a refusal is only logged. */
function noteFailure(answer: ServerResponse, text: string) {
  log.error(text);
  tellUncertain(answer);
  return false;
}

/** Whether the box stands in no room any more. Families hear of such a change from nobody else. */
export async function removeFromRoom(room_id: Id, switch_id: Id) {
  /** With the box, a relative may lose the right to ask for its removal again: where the boxes stand tells of it. */
  const isGone = async (boxesIn: (place: apmtSwitches) => Id[]) => {
    await loadBoxes();
    const place = apmtSelector(getState().room, room_id);
    return place !== undefined && !boxesIn(place).includes(switch_id);
  };
  const left = await settled(await roomApi.removeSwitchFromSubRoom({ switch_id }), () =>
    isGone((place) => place.facility_sub_room_switches.flatMap(({ switch_ids }) => switch_ids)),
  );
  if (!left.ok) return noteFailure(left, 'remove Switch from subroom Failure');
  dispatch(roomActions.removeSwitchFromSubRoom({ apmtId: room_id, switchId: switch_id }));
  const removed = await settled(await roomApi.removeSwitchFromRoom({ room_id, switch_id }), () =>
    isGone((place) => place.switch_ids),
  );
  if (!removed.ok) return noteFailure(removed, 'remove Room Failure');
  dispatch(roomActions.removeSwitchFromApmt({ room_id, switch_id }));
  return true;
}
