import { log } from '@/core/logging/log';

/** A stored number as people write it: "+12025550111" is "202-555-0111". Numbers of other countries stay as they are. */
export const readablePhone = (number: string) => number.replace(/^\+1(\d{3})(\d{3})(\d{4})$/, '$1-$2-$3');

/**
 * A typed number as "+15551234567"; without a country code it is a United States one. What is no number comes back as it
 * is, and so does every number while the rules can't be loaded.
 */
export async function formatPhone(typed: string | null | undefined) {
  if (!typed) {
    log.warn('formatPhone: no number');
    return '';
  }
  // The rules of all countries are too long for the first load.
  const rules = await import('libphonenumber-js/min').catch((error: unknown) =>
    log.error('The rules of phone numbers are missing', error),
  );
  const number = rules?.parsePhoneNumberFromString(typed, 'US');
  if (!number) log.warn('formatPhone: not a phone number');
  return number ? number.format('E.164') : typed;
}
