import { roomApi } from '@/core/api/roomApi';
import { appStore } from '@/core/store/appStore';
import { roomActions } from '@/core/store/room';
import { localService, signIn } from '@/testing/localService';
import { until } from '@/testing/until';

import { editsOfHub, hubNow } from './saveHub';

const standin = localService();
const { dispatch, getState } = appStore;
const livingRoom = { id: '401', name: 'Living Room', type: 'Resident' };
const box = { switch_id: '501', place: livingRoom.id, rooms: [livingRoom] };

async function hubIn(subRoom: string) {
  const now = await hubNow('201', subRoom);
  if (!now.ok) throw new Error('There are no settings');
  return now.data;
}
const opened = async () => {
  const start = await hubIn(livingRoom.id);
  return { start, edits: editsOfHub('201', '301', start) };
};

beforeAll(async () => {
  await signIn('family@example.com');
  const facility_sub_room_switches = [{ facility_sub_room: livingRoom, switch_ids: ['501'] }];
  dispatch(
    roomActions.setApmtSwitchesMap({ 301: { room_id: '301', switch_ids: ['501'], facility_sub_room_switches } }),
  );
});

test('what somebody else has changed meanwhile stays, and first values can be put back', async () => {
  const [{ edits, start }, colleague] = [await opened(), await opened()];
  const save = (one: typeof edits, changes: Partial<typeof start>) =>
    one.save(box, livingRoom.id, { ...start, ...changes });
  expect(await save(colleague.edits, { video_call_turn_on_camera: false })).toMatchObject({ ok: true });
  expect(await save(edits, { remote_backlight: 'on' })).toMatchObject({ ok: true });
  expect(await hubIn(livingRoom.id)).toMatchObject({ video_call_turn_on_camera: false, remote_backlight: 'on' });
  expect(await save(edits, {})).toMatchObject({ ok: true });
  expect(await hubIn(livingRoom.id)).toEqual({ ...start, video_call_turn_on_camera: false });
});

test('a TV box that has moved is shown in its new room, also when its settings couldn’t be saved: they follow with the next try, and it can move back', async () => {
  const empty = await roomApi.getEmptySubRooms({ room_id: '301' });
  const [next] = empty.ok ? empty.data.facility_sub_rooms : [];
  const { edits, start } = await opened();
  const values = { ...start, sleep_timer: '60' };
  const rooms = [livingRoom, next!];
  const where = () => getState().room.apmtSwitchesMap['301']?.facility_sub_room_switches;
  await standin.control.fail({ path: '/elder_care/rooms/sub_room_hub_settings', status: 500, times: 1 });

  expect(await edits.save({ ...box, rooms }, next!.id, values)).toMatchObject({ ok: false });
  await until(() => where()?.length === 1);
  expect(where()).toEqual([{ facility_sub_room: next, switch_ids: ['501'] }]);
  expect(edits.isChanged(values)).toBe(true);
  expect(await edits.save({ ...box, rooms, place: next!.id }, next!.id, values)).toMatchObject({ ok: true });
  expect(await hubIn(next!.id)).toEqual(values);
  expect(await edits.save({ ...box, rooms, place: next!.id }, livingRoom.id, values)).toMatchObject({ ok: true });
  await until(() => where()?.[0]?.facility_sub_room.id === livingRoom.id);
});
