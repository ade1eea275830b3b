import { residentApi } from '@/core/api/residentApi';
import { roomApi } from '@/core/api/roomApi';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { openResident } from '@/core/residents/openResident';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { placesOutcome } from '@/core/store/outcomes';
import { roomActions } from '@/core/store/room';

/** Whether the resident has a TV box. One that couldn't be asked for holds nobody up. */
export const mayHaveBox = (roomId: Id | undefined) =>
  placesOf(roomId).length > 0 || placesOutcome(getState()) !== 'success';

export const placesOf = (roomId: Id | undefined) =>
  getState().room.apmtSwitchesMap[roomId ?? '']?.facility_sub_room_switches ?? [];

/** The resident's TV boxes as devices, for the screens behind the home. */
export async function loadControlCenters(residentId: Id, stillWanted: () => boolean) {
  const answer = await residentApi.getSwitches(residentId);
  log.debug(`loadControlCenters ${answer.ok ? 'Success' : 'Failure'}`);
  if (!answer.ok || !answer.data.switches?.length || !stillWanted()) return answer;
  dispatch(navigationActions.setResident({ controlCenters: answer.data.switches }));
  dispatch(navigationActions.updateResident({ isZorvek: openResident.hasZorvekSwitch() }));
  return answer;
}

/** A box that hasn't reported yet stays unknown: with nothing but this it would seem to lack all else. */
export function noteAudioInput(switchId: Id | undefined, input: unknown) {
  if (!switchId || !getState().room.switchStateDocs[switchId]) return;
  dispatch(
    roomActions.patchSwitchState({
      id: switchId,
      data: { use_console_mic_for_calls: input === 'in_built_mic' ? 1 : 0 },
    }),
  );
}

/** Which microphone each box uses in calls: its state document doesn't say. */
export async function loadHubSettings(resident_id: Id, roomId: Id | undefined, stillWanted: () => boolean) {
  await Promise.all(
    placesOf(roomId).map(async ({ facility_sub_room, switch_ids: [switchId] }) => {
      const answer = await roomApi.getHubSettings({ resident_id, facility_sub_room_id: facility_sub_room.id });
      const input = answer.ok
        ? answer.data.find(({ setting_name }) => setting_name === 'video_call_audio_input')
        : undefined;
      if (input && stillWanted()) noteAudioInput(switchId, input.value);
    }),
  );
}
