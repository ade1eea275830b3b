import { defineArea } from '@/core/routes/area';

/** What everyone sees first: kept small, since nothing shows before it is there. */
export const signIn = defineArea({
  name: 'sign_in',
  screens: ['WELCOME_SCREEN', 'SIGNIN', 'CREATE_ACCOUNT_SCREEN', 'SIGNIN_OTP'],
  load: () => import('./sign_in.screens'),
});

export const accounts = defineArea({
  name: 'accounts',
  screens: [
    'AUTHENTICATE', 'SIGNIN_PASSWORD', 'SIGNUP', 'VERIFY_EMAIL', 'INVITE_SENT_CONFIRMATION',
    'SETUP_MODE_SELECT', 'SETUP_OTP_INPUT', 'SETUP_INSTRUCTIONS', 'SETUP_PROFILE_LITE', 'SETUP_PAGED_INSTRUCTION',
    'SETUP_PROFILE', 'ACCOUNT_ADD_MIRUN_USER', 'ACCOUNT_USER_NICKNAME',
  ],
  load: () => import('./accounts.screens'),
});
