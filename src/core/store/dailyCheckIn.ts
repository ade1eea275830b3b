import type { DailyCheckin } from '@/core/api/residentApi';
import type { Id } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { ClockReading } from '@/core/time/clockReading';

import { declareSlice } from './declareSlice';

/** A daily check-in being set up or changed. */
export interface DailyCheckInDraft {
  mode?: 'edit';
  id?: Id | number;
  /** Whom it is for. */
  residentId?: Id;
  start_time?: ClockReading;
  alert_time?: ClockReading;
  includePhoto?: boolean;
  /** The relatives who may see it, by their link to the resident. */
  visibleTo?: string[];
  alertInterval?: ListItem;
  dciOwnerEmail?: string;
}

export const dailyCheckIn = declareSlice({
  name: 'dailyCheckIn',
  scope: 'community',
  initial: {
    dailyCheckIn: null as DailyCheckInDraft | null,
    /** By resident, as far as the user may know; one without an id is not set up. */
    checkIns: {} as Record<Id, DailyCheckin>,
  },
  actions: {
    setCheckIn(state, { residentId, checkIn }: { residentId: Id; checkIn: DailyCheckin }) {
      state.checkIns[residentId] = checkIn;
    },
    patchDailyCheckIn(state, fields: DailyCheckInDraft | null) {
      state.dailyCheckIn = fields && { ...state.dailyCheckIn, ...fields };
    },
  },
});

export const dailyCheckInActions = dailyCheckIn.actions;
