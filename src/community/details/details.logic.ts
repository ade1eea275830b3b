import * as v from 'valibot';

import { EMAIL } from '@/accounts/shared/address.logic';
import { runtime } from '@/core/config/runtime';
import type { Facility } from '@/core/records/community';

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Digits in the groups that people read them in; nothing when there are too many. */
export function groupedPhone(typed: string) {
  const digits = digitsOf(typed);
  if (digits.length > 10) return undefined;
  const [area, local, line] = [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)];
  return [area && `(${area}`, local && `) ${local}`, line && `-${line}`].join('');
}

/** A stored number without the United States' own code. Those of other countries stay as they are. */
const shownPhone = (stored: string) => groupedPhone(stored.replace(/^\+1/, '')) ?? stored;

export const startOf = ({ name, address, zipcode, phone_number, email }: Partial<Facility>) => ({
  name: name ?? '',
  address: address ?? '',
  zipcode: zipcode ?? '',
  phone_number: shownPhone(phone_number ?? ''),
  email: email ?? '',
});
export type Details = ReturnType<typeof startOf>;

const required = (message: string) => v.pipe(v.string(), v.trim(), v.nonEmpty(message));

export const schema = v.looseObject({
  name: required('Community name is required'),
  address: required('Address is required'),
  phone_number: v.pipe(v.string(), v.regex(runtime.phoneRegExp, 'Phone Number is not valid.')),
  email: v.pipe(
    v.string(),
    v.check((text) => text === '' || EMAIL.test(text), 'Email must be a valid email'),
  ),
});
