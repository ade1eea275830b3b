import type { Id } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { getState } from '@/core/store/access';

/** Opens a resident's daily check-in, or its set-up. An invitation may come before either is known: then the page finds out. */
export function openCheckIn(resident_id: Id) {
  const checkIn = getState().dailyCheckIn.checkIns[resident_id];
  const none = checkIn && checkIn.id === undefined;
  navigateTo(none ? 'DAILY_CHECKIN_NAVIGATOR' : 'DAILY_CHECKIN_LIST_SCREEN', { resident_id });
}
