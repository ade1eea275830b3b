import { type ServerResponse, settled } from '@/core/http/serverResponse';
import type { sitGoalRequest } from '@/core/records/reminders';

import { loadGoals } from '../shared/inTouch';
import { stayInTouchApi } from './stayInTouchApi';

async function stored({ residentId, messageType }: sitGoalRequest) {
  const answer = await loadGoals(residentId);
  if (!answer.ok) return { ...answer, reason: 'notSent' as const };
  return { ok: true as const, goal: answer.data.sit_reminders.find((one) => one.message_type === messageType) };
}

async function add(goal: sitGoalRequest): Promise<ServerResponse> {
  const before = await stored(goal);
  if (!before.ok) return before;
  if (before.goal) return stayInTouchApi.stayInTouchUpdate({ reminderId: before.goal.id, ...goal });
  return settled(await stayInTouchApi.stayInTouchAdd(goal), async () => {
    const now = await stored(goal);
    return now.ok && now.goal !== undefined;
  });
}

let last: Promise<unknown> = Promise.resolve();

/**
 * Saves the user's goal of one kind for a resident. There is one at most, since a second couldn't be switched off: another
 * device may have added it, an earlier try that nobody answered, or a form that was left.
 */
export function addGoal(goal: sitGoalRequest) {
  const answer = last.then(() => add(goal));
  last = answer;
  return answer;
}
