import { defineArea } from '@/core/routes/area';

export const accounts = defineArea({
  name: 'accounts',
  screens: [
    'WELCOME_SCREEN', 'SIGNIN', 'SIGNIN_OTP', 'AUTHENTICATE', 'SIGNIN_PASSWORD', 'SIGNUP', 'VERIFY_EMAIL',
    'INVITE_SENT_CONFIRMATION', 'CREATE_ACCOUNT_SCREEN',
    'SETUP_MODE_SELECT', 'SETUP_OTP_INPUT', 'SETUP_INSTRUCTIONS', 'SETUP_PROFILE_LITE', 'SETUP_PAGED_INSTRUCTION',
    'SETUP_PROFILE', 'ACCOUNT_ADD_MIRUN_USER', 'ACCOUNT_USER_NICKNAME',
  ],
  load: () => import('./accounts.screens'),
});
