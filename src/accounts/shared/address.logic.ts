import { runtime } from '@/core/config/runtime';

export const EMAIL = /^[\w!#$%&'*+/=?^`{|}~-]+(?:\.[\w!#$%&'*+/=?^`{|}~-]+)*@[\da-z]+(?:[.-][\da-z]+)*\.[a-z]{2,}$/i;

/** One field takes both: what has a letter is an e-mail address, anything else a mobile number. */
export const isEmail = (address: string) => /[a-z]/i.test(address);

export const canReceiveCode = (address: string) =>
  address !== '' && (isEmail(address) ? EMAIL : runtime.phoneRegExp).test(address);

/** Ten digits in the groups that people read them in. */
export const showNumber = (number: string) => number.replace(/^(\d{3})(\d{3})(\d{4})/, '$1-$2-$3');
