/*
 * Checks the two ways of putting a box's state on screen: the card icons from `cardIcons` and the
 * warning lines from `boxFacts`. Nearly all rows vary one healthy report, `fine`. The second table
 * gets its summary from the real `warningOf`, so it tests both functions together.
 */
import type { apmtWarning, switchStateDoc } from '@/core/records/rooms';
import { warningOf } from '@/core/store/apmtWarning';

import { boxFacts, cardIcons } from './boxStatus.logic';

/**
 * Remote state 5 is not among those that count as away. Without a calibration field the plug
 * passes as calibrated; an empty object would not.
 */
const fine: switchStateDoc = {
  power_state: 1,
  msp_id: 'p',
  msp_status: 1,
  video_camera_connected: 1,
  remote_control_details: { rcu_conn_state: 5 },
};

// The last two columns are the full and the brief icons. Plug status 3 separates them: the full
// card drops 'tv_2', the brief one keeps it.
it.each<[string, switchStateDoc | undefined, string, string]>([
  ['all is well', fine, 'tv_2', 'tv_2'],
  ['the plug is in fallback', { ...fine, msp_status: 2 }, 'tv_2 no_msp', 'tv_2 no_msp'],
  ['the plug is away', { ...fine, msp_status: 3 }, 'no_msp', 'tv_2 no_msp'],
  ['the plug was never calibrated', { ...fine, msp_callibration: {} }, 'tv_2 no_msp', 'tv_2 no_msp'],
  ['the battery is at its limit', { ...fine, remote_battery_level: 20 }, 'tv_2 no_battery', 'tv_2 no_battery'],
  ['the battery is just above', { ...fine, remote_battery_level: 21 }, 'tv_2', 'tv_2'],
  [
    'the box is in set-up without its remote',
    { ...fine, current_state: 6, remote_control_details: { rcu_conn_state: 3 } },
    'tv_2 no_remote setting_red_v3',
    'tv_2',
  ],
  ['nothing is known', undefined, 'no_camera no_msp', 'no_camera no_msp'],
])('cards: %s', (_, doc, icons, brief) => {
  expect(cardIcons(doc, true, false).join(' ')).toBe(icons);
  expect(cardIcons(doc, true, false, true).join(' ')).toBe(brief);
  // Being offline hides all else, even a call.
  expect(cardIcons(doc, false, true)).toEqual(['no_wifi']);
});

const warning = (doc: switchStateDoc, online = true): apmtWarning =>
  warningOf(
    {
      apmtSwitchesMap: { r: { room_id: 'r', switch_ids: ['b'], facility_sub_room_switches: [] } },
      switchStateDocs: { b: doc },
      switchOnlineMap: { b: online },
    },
    'r',
    ['b'],
  );
/**
 * Without the power gate, a plug lacking its id makes the TV unknown; with it, `power_state` 0
 * still gives 'tv_off'.
 */
const oldFirmware = { powerState: false, consoleMic: false };
const newFirmware = { powerState: true, consoleMic: true };

it.each<[switchStateDoc, typeof oldFirmware, string]>([
  [{ ...fine, msp_status: 2 }, oldFirmware, 'tv_on msp_fallback'],
  [{ ...fine, msp_id: '' }, oldFirmware, 'tv_unk msp_not_config'],
  [{ ...fine, msp_id: '', power_state: 0, in_built_mic: 1 }, newFirmware, 'tv_off msp_not_config'],
  [{ ...fine, power_state: -1 }, newFirmware, 'tv_unk console_mic_off'],
  [{ ...fine, msp_callibration: {} }, oldFirmware, 'tv_unk msp_not_calib'],
  [
    { ...fine, video_camera_connected: 0, remote_battery_level: 15, current_state: 6 },
    oldFirmware,
    'tv_on cam_dis battery_low control_center_setup',
  ],
])('warning box: %j', (doc, gates, statuses) => {
  expect(boxFacts(warning(doc), doc, gates, false).join(' ')).toBe(statuses);
  expect(boxFacts(warning(doc, false), doc, gates, true)).toEqual(['offline']);
});
