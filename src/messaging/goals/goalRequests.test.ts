import { session } from '@/core/session/session';
import '@/core/store/appStore';
import { localService, openSession } from '@/testing/localService';

import { loadGoals } from '../shared/inTouch';
import { addGoal } from './goalRequests';

const standin = localService();

test('a goal whose answer was lost is added once, also when nobody could look at first', async () => {
  const auth_token = await openSession('family@example.com');
  await session.logIn({ id: '1', auth_token, access_token: auth_token } as never);
  const goal = {
    residentId: '201',
    messageType: 'video_call',
    startDate: '2026-03-07T16:00:00Z',
    disable: false,
  } as const;
  await standin.control.fail({ path: '/elder_care/stay_in_touch/add', lost: true, times: 1 });
  await standin.control.fail({ path: '/elder_care/stay_in_touch/get_all', status: 500, times: 1 });
  expect(await addGoal({ ...goal, repeat: '{"type":"Every Day"}' })).toMatchObject({ reason: 'unanswered' });
  const custom_data = { frequency: 'Daily', every: 3 };
  const repeat = { type: 'Custom', custom_data };
  expect(await addGoal({ ...goal, repeat: JSON.stringify(repeat) })).toMatchObject({ ok: true });
  expect(await loadGoals('201')).toMatchObject({ data: { sit_reminders: [{ repeat }] } });
});
