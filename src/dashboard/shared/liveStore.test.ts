import type { BusMessage } from '@/core/bus/busMap';
import { messageService } from '@/core/bus/messageService';
import { onBus } from '@/core/bus/useBus';
import type { LinkedResident } from '@/core/records/residents';
import { appStore } from '@/core/store/appStore';
import { residentActions } from '@/core/store/resident';
import { roomActions } from '@/core/store/room';
import { userActions } from '@/core/store/user';
import { localService } from '@/testing/localService';
import { until } from '@/testing/until';

import { liveStore } from './liveStore';

const standin = localService();
onBus(liveStore);

const person = (id: string, name: string, room_id: string, more: Partial<LinkedResident> = {}): LinkedResident => ({
  id,
  name,
  room_id,
  ...more,
});
const ann = person('1', 'Ann', '101');
const bob = person('2', 'Bob', '102');

function given(role: string, residents: LinkedResident[]) {
  appStore.dispatch(userActions.setProfile({ id: '9', role }));
  appStore.dispatch(residentActions.setResidents(residents));
  const occupants = (id: string) =>
    residents
      .filter(({ room_id }) => room_id === id)
      .map(({ name }) => name)
      .join(', ');
  appStore.dispatch(
    roomActions.setApmts(['101', '102', '103'].map((id) => ({ id, type: 'Resident', residents: occupants(id) }))),
  );
}
const where = () =>
  appStore
    .getState()
    .resident.residents.map(({ name, room_id }) => `${name} ${room_id}`)
    .join(', ');
const rooms = () =>
  appStore
    .getState()
    .room.apmts.map(({ residents }) => residents || '-')
    .join(' | ');

test.each<[string, LinkedResident[], BusMessage, string, string]>([
  [
    'moves into an empty apartment',
    [ann, bob],
    {
      type: 'RESIDENT_UPDATED',
      payload: { resident_id: '1', name: 'Ann', room_id: '103', current_aptmt_id: '101', selected_aptmt_id: '103' },
    },
    'Ann 103, Bob 102',
    '- | Bob | Ann',
  ],
  [
    'takes the place of another',
    [ann, bob],
    {
      type: 'RESIDENT_UPDATED',
      payload: {
        resident_id: '1',
        name: 'Ann',
        room_id: '102',
        current_aptmt_id: '101',
        selected_aptmt_id: '102',
        selected_aptmt_resident_id: '2',
      },
    },
    'Ann 102, Bob 0',
    '- | Ann | -',
  ],
  [
    'is said to live in no known place',
    [ann],
    { type: 'RESIDENT_UPDATED', payload: { resident_id: '1', room_id: '999' } },
    'Ann 101',
    'Ann | - | -',
  ],
  [
    'gets a new name and stays',
    [ann, bob],
    { type: 'RESIDENT_UPDATED', payload: { resident_id: '1', name: 'Anna' } },
    'Anna 101, Bob 102',
    'Anna | Bob | -',
  ],
  [
    'gets what is no name',
    [ann, bob],
    { type: 'RESIDENT_UPDATED', payload: { resident_id: '1', name: {} as string } },
    'Ann 101, Bob 102',
    'Ann | Bob | -',
  ],
  [
    'leaves a partner behind',
    [ann, person('2', 'Bob', '101')],
    { type: 'RESIDENT_REMOVED', payload: { resident_id: '1', room_id: '101' } },
    'Bob 101',
    'Bob | - | -',
  ],
  ['is added', [ann], { type: 'ADD_RESIDENT', payload: bob }, 'Ann 101, Bob 102', 'Ann | Bob | -'],
  ['is added twice', [ann, bob], { type: 'ADD_RESIDENT', payload: bob }, 'Ann 101, Bob 102', 'Ann | Bob | -'],
  [
    'is put in and another taken out',
    [ann, bob],
    {
      type: 'UPDATE_ROOM',
      payload: {
        room_id: '102',
        resident_id: '1',
        resident_removed_id: '2',
        resident_prev_room_id: '101',
        residents: 'Ann',
      },
    },
    'Ann 102, Bob 0',
    '- | Ann | -',
  ],
  [
    'is taken out',
    [ann, bob],
    { type: 'UPDATE_ROOM', payload: { room_id: '102', resident_removed_id: '2', aptmt_marked_empty: true } },
    'Ann 101, Bob 0',
    'Ann | - | -',
  ],
  ['is not told of', [ann], { type: 'UPDATE_ROOM' }, 'Ann 101', 'Ann | - | -'],
])('a resident who %s', (_, residents, message, people, occupants) => {
  given('admin', residents);
  messageService.send(message);
  expect([where(), rooms()]).toEqual([people, occupants]);
});

test('of a changed record only what forms change is taken, as texts', () => {
  given('admin', [ann, bob]);
  const before = appStore.getState().resident.residents;
  messageService.send({
    type: 'RESIDENT_UPDATED',
    payload: { resident_id: '1', id: '2', unresolved_assist_requests: 9, email: 'ann@example.com' },
  });
  expect(appStore.getState().resident.residents).toEqual([{ ...before[0], email: 'ann@example.com' }, before[1]]);
  const payload = { room_id: '101', id: '102', number: 5 as never };
  messageService.send({ type: 'UPDATE_ROOM', payload });
  expect(appStore.getState().room.apmts[0]).toEqual({ id: '101', type: 'Resident', residents: 'Ann', number: '5' });
});

test('a family keeps its own names for a resident and hears of no others', () => {
  const mom = person('1', 'Mom', '101', { nick_name: 'Mom', relation_family: 'Mother' });
  given('relative', [mom, bob]);
  const profile_picture = { url: 'file:///photo.jpg' };
  messageService.send({
    type: 'RESIDENT_UPDATED',
    payload: {
      resident_id: '1',
      name: 'Ann',
      nick_name: '',
      relation_family: 'None',
      email: 'ann@example.com',
      profile_picture,
    },
  });
  messageService.send({ type: 'ADD_RESIDENT', payload: person('3', 'Stranger', '103') });
  expect(appStore.getState().resident.residents).toEqual([{ ...mom, email: 'ann@example.com' }, bob]);
});

test('a family follows its only resident into another apartment and sees the TV there', async () => {
  given('relative', [ann]);
  const placement = { room_id: '102', switch_ids: ['502'], facility_sub_room_switches: [] };
  for (const [path, body] of [
    ['/elder_care/users/resident_relatives/v2', { data: [{ resident: { ...ann, room_id: '102' } }] }],
    ['/elder_care/facilities/get_rooms_switches', [placement]],
  ] as const)
    await standin.control.fail({ path, status: 200, body });
  messageService.send({
    type: 'RESIDENT_UPDATED',
    payload: { resident_id: '1', room_id: '102', current_aptmt_id: '101', selected_aptmt_id: '102' },
  });
  await until(() => '102' in appStore.getState().room.apmtSwitchesMap);
  expect(where()).toBe('Ann 102');
});
