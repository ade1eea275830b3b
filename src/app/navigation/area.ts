import { defineArea } from '@/core/routes/area';

/** The navigators that decide by user and community what they show. Only signed-in users need their code. */
export const shell = defineArea({
  name: 'shell',
  screens: ['APP_NAVIGATOR', 'ADMIN_NAVIGATOR', 'HOME', 'RESIDENT'],
  load: () => import('./signedIn'),
});
