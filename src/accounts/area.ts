import { defineArea } from '@/core/routes/area';

export const accounts = defineArea({
  name: 'accounts',
  screens: ['WELCOME_SCREEN', 'SIGNIN', 'SIGNIN_OTP', 'AUTHENTICATE'],
  load: () => import('./accounts.screens'),
});
