import type { switchStateDoc } from '@/core/records/rooms';

import { type ccValues, getCCValues } from './ccValues';

const stb = { device_id: 'stb', device_name: 'Cable box' };

test.each<[switchStateDoc | undefined, Partial<ccValues>]>([
  [
    undefined,
    { cc_con_type: ['NA'], cc_inputs: ['NA'], msp_status: [undefined], cam_status: ['Disconnected'], cc_sn: ['S1'] },
  ],
  [
    { network_info: { nw_name: 'WIRED' }, release_version: '9.4' },
    { cc_con_type: ['Wired'], cc_net_name: ['WIRED'], cc_fw_ver: ['v9.4'] },
  ],
  [
    { network_info: { nw_name: 'Court' }, release_version: 'v9.4' },
    { cc_con_type: ['Wireless'], cc_fw_ver: ['v9.4'] },
  ],
  [{ msp_status: 1, msp_model: 'BT' }, { msp_status: ['Connected'] }],
  [{ msp_status: 1, msp_model: 'WIFI' }, { msp_status: ['Online'] }],
  [{ msp_status: '' }, { msp_status: ['NA'] }],
  [{ msp_callibration: { cold: 7 } }, { msp_cal: ['Dark Screen: 7', 'Bright Screen: NA', 'TV Off: NA'] }],
  [
    { remote_control_details: { rcu_conn_state: 5, battery_level: 80 } },
    { rem_status: ['Connected'], rem_battery: ['80%'] },
  ],
  [{ remote_control_details: { rcu_conn_state: 0, battery_level: 0 } }, { rem_status: ['NA'], rem_battery: ['NA'] }],
  [
    {
      devices: [
        { device_port: 2, device_id: 'not_conn' },
        { device_port: 0, ...stb },
        { device_port: 8, ...stb },
        { device_port: 9, device_id: 'not_conn' },
      ],
    },
    { cc_inputs: ['HDMI 3: Empty', 'HDMI 1: Cable box'], cc_outputs: ['Cable box'] },
  ],
])('shows %j as %j', (doc, texts) => expect(getCCValues(doc, 'S1')).toMatchObject(texts));
