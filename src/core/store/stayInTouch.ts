import type { sitGoalRequest, sitReminder } from '@/core/records/reminders';

import { declareSlice } from './declareSlice';

interface StayInTouchState {
  sitReminders: sitReminder[];
  editData: sitReminder | null | undefined;
  /** Saved since the app started. */
  reminders: sitGoalRequest[];
}

const initial: StayInTouchState = { sitReminders: [], editData: null, reminders: [] };

export const stayInTouch = declareSlice({
  name: 'stayInTouch',
  scope: 'user',
  initial,
  actions: {
    setEditData(state, messageType: sitReminder['message_type']) {
      state.editData = state.sitReminders.find(({ message_type }) => message_type === messageType);
    },
    setReminders(state, saved: sitGoalRequest) {
      state.reminders.push(saved);
    },
  },
});

export const stayInTouchActions = stayInTouch.actions;
