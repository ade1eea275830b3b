/*
 * Names the area's screen and puts its code behind a dynamic import.
 */
import { defineArea } from '@/core/routes/area';

export const tvControl = defineArea({
  name: 'tv_control',
  screens: ['VANTIX_FEEDBACK_SCREEN'],
  load: () => import('./tv_control.screens'),
});
