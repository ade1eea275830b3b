import { defineArea } from '@/core/routes/area';

export const calls = defineArea({
  name: 'calls',
  screens: [
    'BROADCAST_DETAILS', 'BROADCAST_SEND_TO', 'BROADCAST_NOTIFY_TYPE', 'BROADCAST_GROUP_SELECT', 'BROADCAST_CARE_SETTINGS_SELECT',
    'BROADCAST_INDIVIDUAL_SELECT',
  ],
  load: () => import('./calls.screens'),
});
