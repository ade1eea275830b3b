import type { CommaList } from '@/core/records/common';

const ALWAYS = 'REMOTE_CHIME';
/** A text message to one more mobile number. */
export const SMS = 'SMS_OTHER';

export const idsIn = (chosen: CommaList | undefined) => (chosen ?? '').split(',').filter((id) => id && id !== 'NONE');

/** The chosen behaviours as they are sent: every announcement and broadcast chimes, which comes last. */
export const notifyTypeOf = (chosen: CommaList | undefined): CommaList =>
  [...idsIn(chosen).filter((id) => id !== ALWAYS), ALWAYS].join(',');
