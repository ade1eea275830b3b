import { stayInTouchApi } from '@/core/api/stayInTouchApi';
import { createOnce } from '@/core/http/createOnce';
import type { sitGoalRequest, sitReminder } from '@/core/records/reminders';
import { clockReading } from '@/core/time/clockReading';

import { loadGoals } from '../shared/inTouch';

/** Adds the user's goal of one kind for a resident, once: a second one couldn't be switched off. */
export const addGoal = (goal: sitGoalRequest) =>
  createOnce<sitReminder>({
    key: `goal ${goal.residentId} ${goal.messageType}`,
    known: [],
    create: () => stayInTouchApi.stayInTouchAdd(goal),
    async list() {
      const answer = await loadGoals(goal.residentId);
      if (!answer.ok) return answer;
      return { ok: true, data: answer.data.sit_reminders.filter((one) => one.message_type === goal.messageType) };
    },
    isSent: ({ start_date, disable = false }) =>
      clockReading(start_date) === clockReading(goal.startDate) && disable === goal.disable,
    change: ({ id }) => stayInTouchApi.stayInTouchUpdate({ reminderId: id, ...goal }),
  });
