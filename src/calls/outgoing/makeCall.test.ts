import axios from 'axios';
import type { ReactElement } from 'react';

import { residentApi } from '@/core/api/residentApi';
import { getChatRoomData } from '@/core/community/chatCounters';
import { getResidents } from '@/core/community/loadCommunity';
import { appStore } from '@/core/store/appStore';
import { residentActions } from '@/core/store/resident';
import { userActions } from '@/core/store/user';
import { localService, openSession, signIn } from '@/testing/localService';

import { callDesk, type CallWish } from '../shared/callDesk';
import { VideoCallPermissionWrapper } from '../shared/VideoCallPermissionWrapper';
import { makeCall } from './makeCall';

const service = localService();
const { dispatch, getState } = appStore;

/** What the user is asked or told first. */
async function firstWords(callType: CallWish['callType']) {
  dispatch(userActions.closePopupAlert());
  const wish: CallWish = { id: 'wish', residentId: '201', callType };
  callDesk.take({ phase: 'preparing', call: wish });
  let asked = false;
  await makeCall(wish, async (draw) => {
    asked = (draw(() => {}) as ReactElement).type === VideoCallPermissionWrapper;
    return undefined;
  });
  callDesk.leave(wish.id);
  return asked ? 'the call' : getState().user.popupAlert?.body?.join();
}

test('a family’s right to call and the resident’s place are those of now, though the app has loaded others; who has given up the call hears nothing of it', async () => {
  const staff = await openSession('staff@example.com');
  await signIn('family@example.com');
  await getResidents('1');
  const [mother] = getState().resident.residents;
  const allow = (name: string, value: boolean) =>
    residentApi.relativeUpdatePermission({ uuid: mother!.uuid!, name, value });

  dispatch(userActions.updateAppVisibilityState('active'));
  dispatch(residentActions.patchResident({ id: '201', data: { room_id: '302' } }));
  expect(await firstWords('autoConnect')).toBe('the call');
  await allow('allow_video_call', false);
  expect(await firstWords('autoConnect')).toContain('You can’t make AutoConnect video calls to Mom');
  expect(await firstWords('normal')).toContain('You can’t make video calls to Mom');
  const words = firstWords('normal');
  callDesk.leave('wish');
  expect(await words).toBeUndefined();
  await allow('allow_video_call', true);
  expect(await firstWords('normal')).toBe('the call');

  await service.control.say({ resident: '201', to: 'family@example.com', text: 'Hello' });
  await getChatRoomData([mother!]);
  dispatch(userActions.setModuleConfig(['AutoconnectVideoCall']));
  await axios.put(
    `${service.url}/elder_care/resident`,
    { resident_id: '201', allow_auto_connect: 'ADMIN,STAFF' },
    { headers: { authorization: `Token token=${staff}` } },
  );
  expect(await firstWords('autoConnect')).toContain('You can’t make AutoConnect video calls to Mom');
  await residentApi.deleteRelative({ uuid: mother!.uuid!, version: 2 });
  expect(await firstWords('normal')).toContain('You can’t make video calls to Mom');
});
