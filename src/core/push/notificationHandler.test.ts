import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';

import { notificationHandler } from './notificationHandler';

const about = { facility_id: 1, resident_id: 12 };
const resident = { id: '1', resident_id: '12' };
const chat = {
  facility_id: '1',
  chat_contact_type: 'Resident',
  message: { chat_room_id: '7', chat_contact_id: '12_3_4' },
};

beforeAll(
  () =>
    void appStore.dispatch(
      userActions.setProfile({ id: 'me', facilities: [{ id: '1', name: 'Court', roles: ['relative'] }] }),
    ),
);

const handle = async (type: string, payload?: object | string) => {
  const open = jest.fn();
  await notificationHandler(
    { data: { type, payload: typeof payload === 'object' ? JSON.stringify(payload) : payload } },
    open,
  );
  return open.mock.calls;
};

test.each<[string, object | string | undefined, unknown[] | undefined]>([
  [
    'RECEIVE_NEW_CHAT_MESSAGE',
    { ...chat, chat_room_creator_type: 'AssistRequestChat', assist_request_id: '5' },
    ['ASSISTS_CHAT', { id: '1', assist_id: '5', ctx: 'assist' }],
  ],
  [
    'RECEIVE_NEW_CHAT_MESSAGE',
    { ...chat, chat_room_creator_type: 'Group' },
    ['GROUP_CHAT_SCREEN', { id: '1', chRoomId: '7' }],
  ],
  [
    'RECEIVE_NEW_CHAT_MESSAGE',
    { ...chat, chat_feature: true },
    ['RESIDENT_CHAT_INDEX', { ...resident, chat_room_id: '7' }],
  ],
  ['RECEIVE_NEW_CHAT_MESSAGE', { ...chat, chat_feature: false }, ['RESIDENT', resident]],
  ['RECEIVE_NEW_CHAT_MESSAGE', { ...chat, chat_contact_type: undefined }, undefined],
  ['NEW_ASSIST_REQUEST', { facility_id: '1' }, ['ASSISTS_INDEX', { id: '1' }, expect.any(Function)]],
  ['VIDEO_CALL_NUDGE', about, ['RESIDENT', { ...resident, video_call_nudge: true }, expect.any(Function)]],
  ['REMINDER_NUDGE', about, ['RESIDENT_REMINDERS_SELECT_TYPE_V2', resident]],
  ['STAY_IN_TOUCH_NUDGE', about, ['STAY_IN_TOUCH_DIY_SCREEN', resident]],
  ['STAY_IN_TOUCH_REMINDER', about, ['STAY_IN_TOUCH_HISTORY', resident]],
  ['DAILY_CHECKIN_ONLINE_UPDATE', about, ['RESIDENT', { ...resident, dailyCheckinUpdateNotif: true }]],
  ['DAILY_CHECKIN_UPDATE', about, ['RESIDENT', resident]],
  [
    'ACTIVITY_FEED_EVENT_UPDATE',
    { ...about, event_time: 'T', facility_sub_room_id: '4' },
    ['ACTIVITY_FEED_DETAILS_SCREEN_V2', { ...resident, startTimestamp: 'T', facility_sub_room_id: '4' }],
  ],
  ['SUBSCRIPTION_PAYMENT_FAILED', about, ['MORE_INFORMATION', resident]],
  ['BATTERY_LEVEL_LOW', about, ['RESIDENT', resident]],
  ['REMINDER_NUDGE', { facility_id: 1 }, undefined],
  ['REMINDER_NUDGE', '{broken', undefined],
  ['REMINDER_NUDGE', undefined, undefined],
  ['VIDEO_CALL', about, undefined],
  ['constructor', about, undefined],
])('%s %j opens %j', async (type, payload, opened) =>
  expect(await handle(type, payload)).toEqual(opened ? [opened] : []),
);

test('notices of pushes that arrive together are all kept, but for those about who used the phone before', async () => {
  await appStorage.storeUser({ email: 'me@x' });
  await Promise.all([
    handle('RESIDENT_RELATIVE_DELETE', { resident_name: 'Joe', deleted: 'before@x', deleted_by: 'c@x' }),
    handle('RESIDENT_RELATIVE_DELETE', { resident_name: 'Ann', deleted: 'me@x', deleted_by: 'a@x' }),
    handle('RESIDENT_RELATIVE_DELETE', { resident_name: 'Bob', deleted: 'me@x', deleted_by: 'b@x' }),
    handle('MSP_DISCONNECTED', { switch_id: 5 }),
    handle('MSP_DISCONNECTED', { switch_id: '5' }),
  ]);
  expect(await appStorage.get('linked_resident_name')).toEqual(['Ann', 'Bob']);
  expect(await appStorage.get('delink_email')).toEqual(['a@x', 'b@x']);
  expect(await appStorage.get('smart_plug_status')).toEqual([{ switch_id: 5 }]);
  expect(appStore.getState().user).toMatchObject({ accountDeleted: true, smartPlugOffline: true });
  expect(await appStorage.getItem('self_delete')).toBeNull();
});
