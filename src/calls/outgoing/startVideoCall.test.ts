import { chatApi } from '@/core/api/chatApi';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { localService, signIn } from '@/testing/localService';

import { prepareCall } from './startVideoCall';

const standin = localService();

test('a call is recorded, then given a session; without a callee nothing is asked', async () => {
  await signIn('family@example.com');
  expect(await chatApi.getResidentContact('201')).toMatchObject({ ok: false, message: 'Unauthorised Access' });
  appStore.dispatch(userActions.setModuleConfig(['VideoCall']));
  const [profile, resident] = [await chatApi.getProfile(), await chatApi.getResidentContact('201')];
  if (!profile.ok || !resident.ok) throw new Error('Nobody to call');
  const room = await chatApi.getResidentRoom([resident.data.id]);
  const call = {
    callerId: profile.data.id,
    cntctId: resident.data.id,
    ccId: '501',
    chatRoomId: room.ok ? room.data.id : '',
    isEmergency: false,
    box_build_version: '',
    room_name: 'Living Room',
    broadcast_type: '' as const,
  };
  const started = await prepareCall(call);
  expect(started).toMatchObject({
    session: { ok: true, data: { session_id: expect.any(String), token: expect.any(String) } },
    request: {
      payload: { caller_name: 'Emily Lee', msg_id: started?.chatMessageId, facility_id: '1', switch_id: '501' },
    },
  });
  const asked = (await standin.control.requests()).length;
  expect(await prepareCall({ ...call, cntctId: undefined })).toBeUndefined();
  expect(appStore.getState().user.popupAlert?.body).toEqual(['Error retieving the contact info. Please try again.']);
  expect(await standin.control.requests()).toHaveLength(asked);
});
