import { defineArea } from '@/core/routes/area';

export const tvBox = defineArea({
  name: 'tv_box',
  screens: [
    'RESIDENT_CC_DETAILS',
    'APARTMENT_CC_DETAILS',
    'EDIT_ROOM_CONTROL_CENTER',
    'RESIDENT_PREF_CONTROL_CENTER',
    'USAGE_MODE_INTRO_SCREEN',
    'USAGE_MODE_INDEX',
    'USAGE_MODE_RESIDENT_SCREEN',
    'USAGE_MODE_SELECT_SCREEN',
    'PASSIVE_MODE_NOT_CONFIGURED_SCREEN',
    'MORE_ABOUT_PASSIVE_MODE_SCREEN',
  ],
  load: () => import('./tv_box.screens'),
});
