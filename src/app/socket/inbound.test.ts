import type { BusMessage } from '@/core/bus/busMap';
import { messageService } from '@/core/bus/messageService';
import { setCallSignals } from '@/core/socket/callSignals';
import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';
import { socketActions } from '@/core/store/socket';
import { userActions } from '@/core/store/user';
import { until } from '@/testing/until';

import { receive } from './inbound';

const heard: string[] = [];
const payloads: unknown[] = [];
const takenElsewhere = jest.fn();
messageService.listen().subscribe(({ type, payload }) => {
  heard.push(type);
  payloads.push(payload);
});
setCallSignals({
  ringing: () => ({ msg_id: '7', session_id: 'session' }),
  takenElsewhere,
  pushed() {},
  signingOut() {},
});

appStore.dispatch(
  socketActions.setChannels([
    { type: 'Facility', id: '12', channel: 'facility_12' },
    { type: 'Facility', id: '13', channel: 'facility_13' },
    { type: 'User', channel: 'VideoCall_listed' },
  ]),
);

const say = (type: string, payload?: unknown, room = 'facility_12') => {
  heard.length = 0;
  receive(undefined, { data: { type, payload } as BusMessage }, room);
  return heard.includes(type);
};
const answer = (msg_id: string, session_id?: string) => ({
  facility_id: '12',
  payload: { session_id, payload: { msg_id } },
});

test.each<[string, string, unknown, boolean]>([
  ['of this community', 'RESIDENT_UPDATED', { facility_id: '12' }, true],
  ['with a number for the community', 'RESIDENT_UPDATED', { facility_id: 12 }, true],
  ['of another community', 'RESIDENT_UPDATED', { facility_id: '13' }, false],
  ['of no community', 'RESIDENT_UPDATED', undefined, false],
  ['of a set-up elsewhere', 'STATE_CHANGE', { facility_id: '13', cd_type: 'SETUP_COMPLETED' }, false],
  ['for every community', 'RAISE_BUG', {}, true],
  ['that calls from this community', 'VIDEO_CALL', { facility_id: '13', payload: { facility_id: '12' } }, true],
  ['that calls from another one', 'VIDEO_CALL', { facility_id: '12', payload: { facility_id: '13' } }, false],
  ['that signs out', 'LOGOUT', { facility_id: '12' }, false],
  ['that confirms a dialog', 'POPUP_ACTION', { facility_id: '12', type: 'submit', id: 'account_deleted_popup' }, false],
  ['that navigates', 'NAVIGATION_CHANGE', { facility_id: '12', name: 'CallingScreen' }, false],
  ['that starts a call', 'OUT_VIDEO_CALL', { facility_id: '12' }, false],
  ['that joins a room', 'JOIN_SOCKET_ROOM', { facility_id: '12' }, false],
  ['that comes by push only', 'REMINDER_NUDGE', { facility_id: '12' }, false],
  ['that nobody knows', 'constructor', { facility_id: '12' }, false],
  ['that offers an update', 'APP_UPDATE_FOUND', { facility_id: '12' }, true],
  ['that a box writes small', 'rr_message', { facility_id: '12' }, true],
  ['with a false id', 'ROOM_READ_MISSED_CALL', { facility_id: '12', room_id: '__proto__' }, false],
  ['with one in a list', 'UPDATE_ROOM', { facility_id: '12', data: { ids: [['constructor']] } }, false],
  ['that speaks of one', 'ASSIST_REQUEST_RESOLVED', { facility_id: '12', message_body: '__proto__' }, true],
  ['that starts ringing', 'DISPLAY_INCOMING_CALL', answer('7', 'session'), false],
  ['that answers the ringing call', 'VIDEO_CALL_ACCEPTED', answer('7', 'session'), true],
  ['that answers it into another session', 'VIDEO_CALL_ACCEPTED', answer('7', 'foreign'), false],
  ['that declines another call', 'VIDEO_CALL_REJECTED', answer('8'), false],
])('a message %s (%s %j) reaches the app: %s', (_, type, payload, reaches) => {
  appStore.dispatch(userActions.setSelectedCommunityId('12'));
  expect(say(type, payload)).toBe(reaches);
});

const ofCommunity = { facility_id: '12' };
const sayings: [string, object][] = [
  ['VIDEO_CALL', { payload: ofCommunity }],
  ['VIDEOCALL_STATUS_CHANGE', ofCommunity],
  ['SWITCH_DETAILS', {}],
  ['offer', ofCommunity],
  ['VANTIX', ofCommunity],
  ['STATE_CHANGE', ofCommunity],
  ['STATE_CHANGE', { ...ofCommunity, cd_type: 'SETUP_COMPLETED' }],
];
test.each([
  ['facility_12', [true, true, false, true, true, true, true]],
  ['facility_13', [false, false, false, false, false, false, false]],
  ['VideoCall_listed', [true, true, true, true, true, true, true]],
  ['VideoCall_1', [false, true, true, false, false, false, false]],
  ['resident_relative_channel_1', [false, false, false, true, false, false, false]],
  ['resident_channel_1', [false, false, false, false, true, true, false]],
])('%s speaks for the server only where the server lists it', (room, reach) => {
  appStore.dispatch(userActions.setSelectedCommunityId('12'));
  expect(sayings.map(([type, payload]) => say(type, payload, room))).toEqual(reach);
});

test('a record without a name arrives with an empty one', () => {
  appStore.dispatch(userActions.setSelectedCommunityId('12'));
  say('RESIDENT_UPDATED', { facility_id: '12', name: null });
  expect(payloads.at(-1)).toEqual({ facility_id: '12', name: '' });
});

test('before a community is chosen only a completed set-up counts', () => {
  appStore.dispatch(userActions.setSelectedCommunityId(''));
  expect(say('STATE_CHANGE', { cd_type: 'SETUP_COMPLETED' })).toBe(true);
  expect(say('RESIDENT_UPDATED', { facility_id: '' })).toBe(false);
});

test('what other devices did with a call is told to the calls alone; a smart plug that is back leaves the list', async () => {
  appStore.dispatch(userActions.setSelectedCommunityId('12'));
  expect(say('ACCEPT_VIDEO_CALL', { facility_id: '12', request_id: '7' })).toBe(false);
  expect(takenElsewhere).toHaveBeenCalledWith({ facility_id: '12', request_id: '7' });

  await appStorage.store('smart_plug_status', [{ switch_id: 'a' }, { switch_id: 'b' }]);
  appStore.dispatch(userActions.setSmartPlugOffline(true));
  say('MSP_CONNECTED', { facility_id: '12', payload: { switch_id: 'a' } });
  say('MSP_CONNECTED', { facility_id: '12', payload: { switch_id: 'b' } });
  await until(() => !appStore.getState().user.smartPlugOffline);
  expect(await appStorage.get('smart_plug_status')).toEqual([]);
});
