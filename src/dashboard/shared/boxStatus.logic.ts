import type { apmtWarning, switchStateDoc } from '@/core/records/rooms';

/** What can be said of a room's TV box, in the order in which it is listed. */
export type BoxStatus =
  | 'offline'
  | 'tv_unk'
  | 'tv_on'
  | 'tv_off'
  | 'cam_dis'
  | 'remote_dis'
  | 'msp_not_config'
  | 'msp_not_calib'
  | 'msp_dis'
  | 'msp_fallback'
  | 'battery_low'
  | 'control_center_setup'
  | 'console_mic_off'
  | 'on_call';

/** What the firmware of the box can tell. */
interface BoxGates {
  powerState: boolean;
  consoleMic: boolean;
}

type Doc = switchStateDoc | undefined;

const SETUP = 6;
/** Searching, paired but disconnected, unpaired. */
const remoteAway = [1, 3, 6];

export const isRemoteDisconnected = (doc: Doc) => remoteAway.includes(doc?.remote_control_details?.rcu_conn_state ?? 0);
export const isInSetup = (doc: Doc) => doc?.current_state === SETUP;
const isBatteryLow = (doc: Doc) => (doc?.remote_battery_level ?? 0) > 0 && doc!.remote_battery_level! <= 20;
const isUncalibrated = ({ msp_callibration }: switchStateDoc) =>
  Boolean(msp_callibration) && Object.keys(msp_callibration!).length === 0;

const plugTroubles: unknown[] = [0, 2, 3];
const hasPlugTrouble = (doc: Doc) => !doc?.msp_id || plugTroubles.includes(doc.msp_status) || isUncalibrated(doc);

const pick = <Name extends string>(rows: [Name, unknown][]) => rows.flatMap(([name, holds]) => (holds ? [name] : []));

/**
 * The status lines of a room: `warning` sums up its TV boxes, `doc` is what the first of them last reported.
 * The warning box of the dashboards and the room card of the resident's home both list these.
 */
export function boxFacts(warning: apmtWarning, doc: Doc, gates: BoxGates, onCall: boolean): BoxStatus[] {
  if (!warning.is_online) return ['offline'];
  const plugIsMute = warning.msp_not_configured || warning.msp_not_calibrated || warning.msp_disconnected;
  const unknown = gates.powerState ? doc?.power_state === -1 : plugIsMute;
  return pick([
    ['tv_unk', unknown],
    ['tv_on', !unknown && warning.tv_on === 1],
    ['tv_off', !unknown && warning.tv_on !== 1],
    ['cam_dis', warning.camera_disconnected],
    ['remote_dis', isRemoteDisconnected(doc)],
    ['msp_not_config', warning.msp_not_configured],
    ['msp_not_calib', warning.msp_not_calibrated],
    ['msp_dis', warning.msp_disconnected],
    ['msp_fallback', warning.msp_fallback],
    ['battery_low', warning.battery_low],
    ['control_center_setup', isInSetup(doc)],
    ['console_mic_off', gates.consoleMic && doc?.in_built_mic !== 1],
    ['on_call', onCall],
  ]);
}

export type CardIcon =
  | 'no_wifi'
  | 'tv_2'
  | 'no_camera'
  | 'no_remote'
  | 'setting_red_v3'
  | 'no_battery'
  | 'video_teal'
  | 'no_msp';

/**
 * The icons of a TV box on a card. `brief`: the filtered lists show fewer of them, and there the TV counts as on whatever
 * its smart plug says.
 */
export function cardIcons(doc: Doc, online: boolean | undefined, onCall: boolean, brief = false): CardIcon[] {
  if (!online) return ['no_wifi'];
  const plugWorks = Boolean(doc?.msp_id) && (doc?.msp_status === 1 || doc?.msp_status === 2);
  return pick([
    ['tv_2', doc?.power_state && (brief || plugWorks)],
    ['no_camera', !doc?.video_camera_connected],
    ['no_remote', !brief && isRemoteDisconnected(doc)],
    ['setting_red_v3', !brief && isInSetup(doc)],
    ['no_battery', isBatteryLow(doc)],
    ['video_teal', !brief && onCall],
    ['no_msp', hasPlugTrouble(doc)],
  ]);
}
