import type { DeletionParams } from './account/deletion.logic';

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    SIGNIN_OTP: CodeParams;
    VERIFY_PHONE_NUMBER_SCREEN: CodeParams;
    AUTHENTICATE: { token?: string };
    CREATE_PROFILE_NAVIGATOR: SetUpParams;
    SET_PROFILE_PIC_SCREEN: SetUpParams;
    RESIDENT_PROFILE_CREATED_SCREEN: { ctx?: 'res' };
    ACCOUNT_DELETE_CONFIRMATION_SCREEN: DeletionParams;
    SWITCH_INSTALL_DEVICE: { firstTime?: boolean };
    SWITCH_INSTALL_PDF_VIEWER: { source?: string };
    SIGNIN_PASSWORD: { email?: string };
    VERIFY_EMAIL: { email?: string };
    INVITE_SENT_CONFIRMATION: { email?: string };
  }
}

interface SetUpParams {
  /** "intro": the usage mode was chosen just before. */
  ctx?: string;
  firstTime?: boolean;
}

interface CodeParams {
  /** As typed: an e-mail address or a mobile number. */
  email?: string;
  /** The number to verify, as typed. */
  mobileNumber?: string;
  ctx?: 'create_account' | 'sign_in';
  /** Opened from the first set-up. */
  firstTime?: boolean;
  /** Opened from the account's own page. */
  goBack?: boolean;
}
