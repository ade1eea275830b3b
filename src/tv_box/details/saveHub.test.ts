import { roomApi } from '@/core/api/roomApi';
import { appStore } from '@/core/store/appStore';
import { roomActions } from '@/core/store/room';
import { localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { hubValues } from './hub.logic';
import { saveHub } from './saveHub';

const standin = localService();
const { dispatch, getState } = appStore;
const livingRoom = { id: '401', name: 'Living Room', type: 'Resident' };
const place = { res_id: '201', room_id: '301', switch_id: '501', subRoom: livingRoom };

beforeAll(async () => {
  await signIn('family@example.com');
  const facility_sub_room_switches = [{ facility_sub_room: livingRoom, switch_ids: ['501'] }];
  dispatch(
    roomActions.setApmtSwitchesMap({ 301: { room_id: '301', switch_ids: ['501'], facility_sub_room_switches } }),
  );
});

test('what somebody else has changed meanwhile stays', async () => {
  const box = { ...place, rooms: [livingRoom] };
  expect(await saveHub(box, { video_call_turn_on_camera: false })).toMatchObject({ ok: true });
  expect(await saveHub(box, { remote_backlight: 'on' })).toMatchObject({ ok: true });
  const settings = await roomApi.getHubSettings({ resident_id: '201', facility_sub_room_id: livingRoom.id });
  expect(hubValues(settings.ok ? settings.data : [], livingRoom.id)).toMatchObject({
    video_call_turn_on_camera: false,
    remote_backlight: 'on',
  });
});

test('a TV box that has moved is shown in its new room, also when its settings couldn’t be saved', async () => {
  const empty = await roomApi.getEmptySubRooms({ room_id: '301' });
  const rooms = empty.ok ? empty.data.facility_sub_rooms : [];
  await standin.control.fail({ path: '/elder_care/rooms/sub_room_hub_settings', status: 500, times: 1 });

  expect(
    await saveHub({ ...place, rooms: [livingRoom, ...rooms] }, { facility_sub_room_id: rooms[0]!.id }),
  ).toMatchObject({ ok: false });
  const where = () => getState().room.apmtSwitchesMap['301']?.facility_sub_room_switches;
  await until(() => where()?.length === 1);
  expect(where()).toEqual([{ facility_sub_room: rooms[0], switch_ids: ['501'] }]);
});
