import { defineArea } from '@/core/routes/area';

export const tvBox = defineArea({
  name: 'tv_box',
  screens: ['RESIDENT_CC_DETAILS', 'APARTMENT_CC_DETAILS', 'EDIT_ROOM_CONTROL_CENTER', 'RESIDENT_PREF_CONTROL_CENTER'],
  load: () => import('./tv_box.screens'),
});
