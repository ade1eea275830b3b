import type { Id } from '@/core/records/common';
import type { apmtSwitches, apmtWarning, switchStateDoc } from '@/core/records/rooms';

interface Boxes {
  apmtSwitchesMap: Readonly<Record<Id, apmtSwitches>>;
  switchStateDocs: Readonly<Record<Id, switchStateDoc>>;
  switchOnlineMap: Readonly<Record<Id, boolean>>;
}

/** The first smart-plug warning of a box that its room doesn't show yet. */
function addPlugWarning(warning: apmtWarning, { msp_id, msp_callibration, msp_status }: switchStateDoc) {
  if (warning.msp_not_configured) return;
  const uncalibrated = msp_callibration && Object.keys(msp_callibration).length === 0;
  if (!msp_id) warning.msp_not_configured = ' - Smart Plug Not Configured';
  else if (!warning.msp_not_calibrated && uncalibrated) warning.msp_not_calibrated = ' - Smart Plug Not Calibrated';
  else if (!warning.msp_disconnected && (msp_status === 0 || msp_status === 3))
    warning.msp_disconnected = ' - Smart Plug Disconnected';
  else if (!warning.msp_fallback && msp_status === 2) warning.msp_fallback = ' - Smart Plug on Fallback Mode';
}

function summarise(boxes: { doc: switchStateDoc; online: boolean | undefined }[], asked: number): apmtWarning {
  const warning: Partial<apmtWarning> = {};
  let onlineCount = 0;
  let seesSomebody = false;
  for (const { doc, online } of boxes) {
    const battery = doc.remote_battery_level ?? 0;
    if (online) onlineCount += 1;
    if (online && doc.video_camera_connected) seesSomebody = true;
    if (!warning.is_online) warning.is_online = online;
    if (doc.video_camera_connected === 0) warning.camera_disconnected = ' - Camera disconnected';
    if (!warning.battery_low && battery > 0 && battery <= 20) warning.battery_low = battery;
    if (!warning.tv_on) warning.tv_on = doc.power_state;
    addPlugWarning(warning as apmtWarning, doc);
  }
  warning.switch_online_type = onlineCount === asked ? 'complete' : 'partial';
  warning.all_camera_disconnected = !seesSomebody;
  return warning as apmtWarning;
}

interface Known {
  inputs: unknown[];
  warning: apmtWarning;
}

/** By placement record and the boxes asked for: lists draw many rooms, and a record that is replaced takes its entries along. */
const known = new WeakMap<object, Map<string, Known>>();
const nowhere: Pick<apmtSwitches, 'switch_ids'> = { switch_ids: [] };

const sameItems = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((item, index) => item === b[index]);

/** The same record comes back until one of the room's own boxes changes. No ids: all boxes of the room. */
export function warningOf(
  { apmtSwitchesMap, switchStateDocs, switchOnlineMap }: Boxes,
  roomId: Id,
  switchIds: readonly Id[],
) {
  const placement = apmtSwitchesMap[roomId] ?? nowhere;
  const boxes = placement.switch_ids
    .filter((id) => (switchIds.length === 0 || switchIds.includes(id)) && switchStateDocs[id])
    .map((id) => ({ doc: switchStateDocs[id]!, online: switchOnlineMap[id] }));
  const inputs = boxes.flatMap(({ doc, online }) => [doc, online]);

  const entries = known.get(placement) ?? new Map<string, Known>();
  const key = switchIds.join();
  const former = entries.get(key);
  if (former && sameItems(former.inputs, inputs)) return former.warning;

  const warning = summarise(boxes, switchIds.length);
  known.set(placement, entries.set(key, { inputs, warning }));
  return warning;
}
