import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { getState } from '@/core/store/access';

/** Opens a resident's daily check-in, or its set-up where none is known. */
export function openCheckIn(resident_id: Id) {
  const exists = getState().dailyCheckIn.checkIns[resident_id]?.id !== undefined;
  navigateTo(exists ? 'DAILY_CHECKIN_LIST_SCREEN' : 'DAILY_CHECKIN_NAVIGATOR', { resident_id });
}
