import type { apmtWarning } from '@/core/records/rooms';

import { type DetailStatus, statusLines, visibleSections } from './details.logic';

const online = { is_online: true, tv_on: 1, switch_online_type: 'complete', all_camera_disconnected: false } as const;
const quiet = { values: { in_built_mic: [1] }, tellsMic: true, plugOff: false, onCall: false, hasRemote: true };

test.each<[string, Partial<apmtWarning>, Partial<Parameters<typeof statusLines>[0]>, DetailStatus[]]>([
  ['offline', { is_online: false }, { onCall: true }, ['tv_unk', 'offline']],
  ['whose TV may be on', { tv_on: -1 }, {}, ['tv_on']],
  ['without a plug', { msp_not_configured: ' - ' }, {}, ['tv_unk', 'msp_not_config']],
  ['that has not reported yet', { tv_on: 0 }, { values: {} }, ['tv_off', 'console_mic_off']],
  ['whose plug is off', {}, { plugOff: true, onCall: true }, ['tv_on', 'msp_off', 'on_call']],
  ['whose remote is away', {}, { values: { ...quiet.values, rem_status: ['Unpaired'] } }, ['tv_on', 'remote_dis']],
])('a TV box %s', (_, warning, facts, lines) => {
  expect(statusLines({ warning: { ...online, ...warning }, ...quiet, ...facts })).toEqual(lines);
});

test('the page of a TV box has what its firmware, its model and its plug allow', () => {
  const sections = [
    { id: 'a', name: 'New', box_fw_check: 'news' },
    { id: 'b', name: 'Old', hideIsZorvek: true },
    {
      id: 'c',
      name: 'Plug',
      items: [
        { key: 'cc_con_id', name: 'Console ID' },
        { key: 'msp_net', name: 'Network', hide_if_BT: true, children: [{ key: 'msp_mac', name: 'MAC' }] },
        { key: 'msp_fw_ver', name: 'Firmware', msp_model_check: 'BT' },
        { key: 'msp_status', name: 'Status' },
      ],
    },
  ];
  const box = { has: () => false, zorvek: true, plugModel: 'BT', member: false };
  const shown = visibleSections(sections, box);
  expect(shown.map(({ id, items }) => [id, items?.map(({ key }) => key)])).toEqual([['c', ['msp_status']]]);
  const all = visibleSections(sections, { has: () => true, zorvek: false, plugModel: 'WIFI', member: true });
  expect(all.flatMap(({ items }) => items ?? [])).toHaveLength(4);
});
