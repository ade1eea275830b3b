import { post, put } from '@/core/api/request';
import { apiRoutes } from '@/core/http/apiRoutes';
import type { Id } from '@/core/records/common';
import type { sitGoalRequest } from '@/core/records/reminders';

const { stayInTouch } = apiRoutes;

/** How often a family member wants to be in touch with a resident. */
export const stayInTouchApi = {
  stayInTouchAdd: (goal: sitGoalRequest) =>
    post<{ id?: Id }>(stayInTouch.stay_in_touch_add, {
      resident_id: goal.residentId,
      message_type: goal.messageType,
      start_date: goal.startDate,
      repeat: goal.repeat,
      disable: goal.disable,
    }),
  stayInTouchUpdate: (goal: { reminderId: Id } & Pick<sitGoalRequest, 'startDate' | 'repeat' | 'disable'>) =>
    put(
      stayInTouch.stay_in_touch_update,
      { reminder_id: goal.reminderId, start_date: goal.startDate, repeat: goal.repeat, disable: goal.disable },
      { sets: ['reminder', goal.reminderId], alone: true },
    ),
};
