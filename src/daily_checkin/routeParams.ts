import type { Id } from '@/core/records/common';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    DAILY_CHECKIN_NAVIGATOR: { resident_id?: string; screen?: string; params?: object } | undefined;
    DAILY_CHECKIN_LIST_SCREEN: { resident_id: Id };
    DAILY_CHECKIN_HISTORY_SCREEN: { resident_id: Id; daily_check_in_id: number; photo_ack?: boolean };
    DAILY_CHECKIN_GALLERY_SCREEN: { resident_id: Id; daily_check_in_id: number };
    RESIDENT_CLEAR_WELLNESS: {
      residentId: Id;
      reminderId: number;
      type: 'daily_checkin' | 'wellness';
      /** The run that the user saw, by its `last_exec_time_utc`. */
      run?: string;
    };
  }
}
