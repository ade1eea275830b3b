import { defineArea } from '@/core/routes/area';

export const accounts = defineArea({
  name: 'accounts',
  screens: [
    'WELCOME_SCREEN', 'SIGNIN', 'SIGNIN_OTP', 'AUTHENTICATE', 'SIGNIN_PASSWORD', 'SIGNUP', 'VERIFY_EMAIL',
    'INVITE_SENT_CONFIRMATION',
  ],
  load: () => import('./accounts.screens'),
});
