import { appStore } from '@/core/store/appStore';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { fetchResRooms } from '@/dashboard/shared/loadDashboard';
import { localService, signIn } from '@/testing/localService';

import { callDesk } from './callDesk';
import { hearMissedCall } from './missedNotice';
import { checkIfCallCancelled } from './ringing';

const service = localService();

test('a call that the phone hears late counts as missed, also when it is the first message of its chat', async () => {
  await signIn('staff@example.com');
  await fetchResRooms();
  const { chat_message_id } = await service.control.call({ resident: 'Bob Hart' });
  await hearMissedCall();
  expect(callDesk.find('ringing')?.notice.payload.resident_id).toBe('202');
  await service.control.callStatus({ chat_message_id, status: 'cancelled' });
  checkIfCallCancelled({ chat_message_id, video_call_status: 'cancelled' } as never);
  expect(chatRoomSelector(appStore.getState(), '202')?.missed_video_calls).toBe(1);
});
