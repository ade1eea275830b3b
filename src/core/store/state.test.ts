import type { switchStateDoc } from '@/core/records/rooms';

import { appStore } from './appStore';
import { resetScopes } from './declareSlice';
import { navigationActions } from './navigation';
import { apmtWarningSelector, roomActions } from './room';

const { dispatch } = appStore;
const room = () => appStore.getState().room;

afterEach(() => void dispatch(resetScopes(['community'])));

const healthy: switchStateDoc = {
  video_camera_connected: 1,
  remote_battery_level: 80,
  power_state: 0,
  msp_id: 'P1',
  msp_status: 1,
  msp_callibration: { cold: 1 },
};
type Box = switchStateDoc & { online?: boolean };

function place(boxes: Box[]) {
  const ids = boxes.map((_, index) => `${index + 1}`);
  const byId = <Value>(value: (box: Box) => Value) =>
    Object.fromEntries(boxes.map((box, index) => [ids[index]!, value(box)]));
  dispatch(roomActions.setApmtSwitchesMap({ R: { room_id: 'R', switch_ids: ids, facility_sub_room_switches: [] } }));
  dispatch(roomActions.setSwitchStateDocs(byId((box) => ({ ...healthy, ...box }))));
  dispatch(roomActions.setSwitchOnlineMap(byId(({ online = true }) => online)));
}

const fine = { is_online: true, tv_on: 0, switch_online_type: 'partial', all_camera_disconnected: false };
const unplugged = { msp_not_configured: ' - Smart Plug Not Configured' };
const lost = { msp_disconnected: ' - Smart Plug Disconnected' };

test.each<[string, Box[], string[], object]>([
  ['nothing wrong', [{}], ['1'], { ...fine, switch_online_type: 'complete' }],
  ['no box at all', [], [], { switch_online_type: 'complete', all_camera_disconnected: true }],
  ['one of two offline', [{}, { online: false }], ['1', '2'], fine],
  [
    'the only camera, at a box that is offline',
    [{ online: false }, { video_camera_connected: undefined }],
    [],
    { ...fine, all_camera_disconnected: true },
  ],
  ['battery at 20', [{ remote_battery_level: 20 }], [], { ...fine, battery_low: 20 }],
  ['battery at 21, unknown elsewhere', [{ remote_battery_level: 21 }, { remote_battery_level: -1 }], [], fine],
  ['the first state of a TV that is not "off"', [{ power_state: -1 }, { power_state: 1 }], [], { ...fine, tv_on: -1 }],
  [
    'a camera pulled out',
    [{ video_camera_connected: 0 }],
    [],
    { ...fine, camera_disconnected: ' - Camera disconnected', all_camera_disconnected: true },
  ],
  ['no plug, then a lost one', [{ msp_id: '' }, { msp_status: 3 }], [], { ...fine, ...unplugged }],
  ['a lost plug, then none', [{ msp_status: 0 }, { msp_id: '' }], [], { ...fine, ...unplugged, ...lost }],
  [
    'a plug never calibrated',
    [{ msp_callibration: {}, msp_status: 3 }],
    [],
    { ...fine, msp_not_calibrated: ' - Smart Plug Not Calibrated' },
  ],
  ['only the box asked for', [{ msp_status: 3 }, {}], ['2'], { ...fine, switch_online_type: 'complete' }],
])('warns of %s', (_, boxes, asked, warning) => {
  place(boxes);
  expect(apmtWarningSelector(room(), 'R', asked)).toEqual(warning);
});

test('the warnings of a room stay the same record until one of its own boxes changes', () => {
  place([{}]);
  dispatch(roomActions.setApmts([{ id: 'R', type: 'Resident' }]));
  expect([[], ['1']].map((asked) => apmtWarningSelector(room(), 'R', asked).switch_online_type)).toEqual([
    'partial',
    'complete',
  ]);
  const before = apmtWarningSelector(room(), 'R', []);
  dispatch(roomActions.updateSwitchStateDocs({ switchStateDoc: { switch_id: 'elsewhere', power_state: 1 } }));
  expect(apmtWarningSelector(room(), 'R', [])).toBe(before);
  dispatch(roomActions.patchSwitchState({ id: '1', data: { power_state: 1 } }));
  expect(apmtWarningSelector(room(), 'R', [])).toMatchObject({ tv_on: 1 });
  dispatch(roomActions.setSwitchOnlineMap({ 1: false }));
  expect(apmtWarningSelector(room(), 'R', [])).toMatchObject({ is_online: false });
});

test('the record of a task takes changes until it is cleared', () => {
  for (const change of [{ ccId: '7' }, { fwVer: '2.9' }]) dispatch(navigationActions.setControl(change));
  expect(appStore.getState().navigation.control).toEqual({ ccId: '7', fwVer: '2.9' });
  dispatch(navigationActions.setControl(null));
  expect(appStore.getState().navigation.control).toBeNull();
});
