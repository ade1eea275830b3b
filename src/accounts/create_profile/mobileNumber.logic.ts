export const DIGITS = 10;

/** The ten digits of a typed or pasted number; a country code in front doesn't count. */
export function digitsOf(typed: string) {
  const digits = typed.replace(/\D/g, '');
  return (digits.length === DIGITS + 1 ? digits.replace(/^1/, '') : digits).slice(0, DIGITS);
}
