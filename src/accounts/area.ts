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
    'AUTHENTICATE',
    'SIGNIN_PASSWORD',
    'SIGNUP',
    'VERIFY_EMAIL',
    'INVITE_SENT_CONFIRMATION',
    'SETUP_MODE_SELECT',
    'SETUP_OTP_INPUT',
    'SETUP_INSTRUCTIONS',
    'SETUP_PROFILE_LITE',
    'SETUP_PAGED_INSTRUCTION',
    'SETUP_PROFILE',
    'ACCOUNT_ADD_MIRUN_USER',
    'ACCOUNT_USER_NICKNAME',
    'CREATE_PROFILE_NAVIGATOR',
    'SET_NAME_SCREEN',
    'SET_PROFILE_PIC_SCREEN',
    'SET_MOBILE_NUMBER_SCREEN',
    'VERIFY_PHONE_NUMBER_SCREEN',
    'PROFILE_CREATED_SCREEN',
    'RESIDENT_PROFILE_CREATED_SCREEN',
    'ACCOUNT_INDEX',
    'ACCOUNT_NOTIFICATION_SETTINGS',
    'ACCOUNT_DELETE_CONFIRMATION_SCREEN',
    'GENERAL_FEEDBACK',
    'SWITCH_INSTALL_DEVICE',
    'SWITCH_INSTALL_PDF_VIEWER',
  ],
  load: () => import('./accounts.screens'),
});
