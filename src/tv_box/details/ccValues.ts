import { BOARD_MODEL, MSP_BT_STATUS, MSP_STATUS, REMOTE_MODEL, REMOTE_STATE } from '@/core/config/options';
import type { switchStateDoc, TvPort } from '@/core/records/rooms';

const NONE = 'NA';
const OUTPUTS = [8, 9];

const shown = (value: string | number | null | undefined) => value || NONE;
const rowOf = (table: Readonly<Record<string, string>>, code: string | number | undefined) => table[String(code)];
// Some boxes report their version with the "v", some without.
const version = (text: string | undefined) => (text ? `v${text.replace(/^v/, '')}` : NONE);
const isAttached = ({ device_id }: TvPort) => Boolean(device_id) && device_id !== 'not_conn';

const inputs = (ports: TvPort[]) =>
  ports
    .filter(({ device_port }) => device_port >= 0 && device_port <= 3)
    .map(
      (port) => `HDMI ${port.device_port + 1}: ${port.device_id === 'not_conn' ? 'Empty' : (port.device_name ?? NONE)}`,
    );
const outputs = (ports: TvPort[]) =>
  ports.filter((port) => OUTPUTS.includes(port.device_port) && isAttached(port)).map(({ device_name }) => device_name);

function connectionOf(network: string | undefined) {
  if (!network) return NONE;
  return network === 'WIRED' ? 'Wired' : 'Wireless';
}

function plugStatus(doc: switchStateDoc) {
  if (doc.msp_status === '') return NONE;
  return rowOf(doc.msp_model === 'BT' ? MSP_BT_STATUS : MSP_STATUS, doc.msp_status);
}

/** What screens show of a TV box: a list of texts for each line. */
export function getCCValues(document: switchStateDoc | null | undefined, serial?: string) {
  const doc = document ?? {};
  const network = doc.network_info ?? {};
  const remote = doc.remote_control_details ?? {};
  const camera = doc.camera_info ?? {};
  const calibration = doc.msp_callibration ?? {};
  return {
    /** Filled in by the screens. */
    cc_status: [''],
    cc_con_type: [connectionOf(network.nw_name)],
    cc_net_name: [shown(network.nw_name)],
    nw_strength: [shown(network.nw_strength)],
    cc_nw_mac: [shown(network.mac_id)],
    cc_nw_ip_add: [shown(network.ip_address)],
    cc_nw_gateway: [shown(network.nw_gateway)],
    cc_nw_dns: [shown(network.nw_dns_servers)],
    cc_nw_net_mask: [shown(network.nw_netmask)],
    cc_sn: [shown(serial)],
    cc_model: [doc.board_revision ? rowOf(BOARD_MODEL, doc.board_revision) : NONE],
    cc_fw_ver: [version(doc.release_version)],
    cc_inputs: doc.devices ? inputs(doc.devices) : [NONE],
    cc_outputs: doc.devices ? outputs(doc.devices) : [NONE],
    msp_status: [plugStatus(doc)],
    msp_model: [shown(doc.msp_model)],
    msp_net_name: [shown(doc.msp_nw_name)],
    msp_nw_strength: [shown(doc.msp_nw_strength)],
    msp_nw_mac: [shown(doc.msp_mac)],
    msp_nw_ip_add: [shown(doc.msp_ip_address)],
    msp_nw_gateway: [shown(doc.msp_gateway)],
    msp_nw_dns: [shown(doc.msp_dns_servers)],
    msp_nw_net_mask: [shown(doc.msp_subnet_mask)],
    msp_fw_ver: [version(doc.msp_fw_version)],
    msp_cal: [
      `Dark Screen: ${shown(calibration.cold)}`,
      `Bright Screen: ${shown(calibration.hot)}`,
      `TV Off: ${shown(calibration.off)}`,
    ],
    rem_status: [remote.rcu_conn_state ? rowOf(REMOTE_STATE, remote.rcu_conn_state) : NONE],
    rem_model: [remote.rcu_variant ? rowOf(REMOTE_MODEL, remote.rcu_variant) : NONE],
    rem_mac: [shown(remote.bt_address)],
    rem_fw_ver: [shown(remote.rcu_sw_version)],
    rem_battery: [remote.battery_level ? `${remote.battery_level}%` : NONE],
    cam_status: [Object.keys(camera).length > 0 ? 'Connected' : 'Disconnected'],
    cam_model: [shown(camera.model)],
    cam_sn: [shown(camera.serial_number)],
    current_state: [doc.current_state],
    in_built_mic: [doc.in_built_mic],
  };
}

export type ccValues = ReturnType<typeof getCCValues>;
