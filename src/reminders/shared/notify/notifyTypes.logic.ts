import type { CommaList } from '@/core/records/common';

/** Nobody chooses it: it goes along when the others are sent. */
export const ALWAYS = 'REMOTE_CHIME';
/** A text message to one more mobile number. */
export const SMS = 'SMS_OTHER';

export const idsIn = (chosen: CommaList | undefined) => (chosen ?? '').split(',').filter((id) => id && id !== 'NONE');

/** The chosen behaviours as they are sent: every announcement and broadcast chimes. */
export function notifyTypeOf(chosen: CommaList | undefined): CommaList {
  const ids = idsIn(chosen);
  return (ids.includes(ALWAYS) ? ids : [...ids, ALWAYS]).join(',');
}
