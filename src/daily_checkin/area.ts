import { defineArea } from '@/core/routes/area';

export const dailyCheckIn = defineArea({
  name: 'daily_checkin',
  screens: [
    'DAILY_CHECKIN_START_TIME_SCREEN',
    'DAILY_CHECKIN_ALERT_TIME_SCREEN',
    'DAILY_CHECKIN_INCLUDE_PHOTO_SCREEN',
    'DAILY_CHECKIN_VISIBILITY_SCREEN',
    'DAILY_CHECKIN_ALERT_INTERVAL_SCREEN',
    'DAILY_CHECKIN_REVIEW',
    'DAILY_CHECKIN_LIST_SCREEN',
    'DAILY_CHECKIN_GALLERY_SCREEN',
    'RESIDENT_CLEAR_WELLNESS',
    'DAILY_CHECKIN_HISTORY_SCREEN',
    'DAILY_CHECKIN_TESTS',
  ],
  load: () => import('./daily_checkin.screens'),
});
