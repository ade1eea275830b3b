/*
 * Checks addGoal against a local service that is told to fail: a goal must be stored once,
 * whatever became of the answers.
 */
import { localService, signIn } from '@/testing/localService';

import { loadGoals } from '../shared/inTouch';
import { addGoal } from './goalRequests';

const standin = localService();

test('a goal is added once, also when nobody knows whether it arrived, or when two forms add it', async () => {
  await signIn('family@example.com');
  const goal = {
    residentId: '201',
    messageType: 'video_call',
    startDate: '2026-03-07T16:00:00Z',
    disable: false,
  } as const;
  // Sent as JSON text, but read back as an object.
  const repeat = (every: number) => ({ type: 'Custom', custom_data: { frequency: 'Daily', every } });
  const add = (every: number) => addGoal({ ...goal, repeat: JSON.stringify(repeat(every)) });
  const path = '/elder_care/stay_in_touch/add';
  // Only the add path fails, so goals can still be read to settle the matter.
  await standin.control.fail({ path, status: 504, times: 1 });
  expect(await add(2)).toMatchObject({ reason: 'unanswered' });
  await standin.control.fail({ path, lost: true, times: 1 });
  // The second waits for the first, finds its goal and updates it, so 4 remains.
  expect(await Promise.all([add(3), add(4)])).toMatchObject([{ ok: true }, { ok: true }]);
  expect(await loadGoals('201')).toMatchObject({ data: { sit_reminders: [{ repeat: repeat(4) }] } });
});
