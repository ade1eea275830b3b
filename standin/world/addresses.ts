/** People write one e-mail address or phone number in many ways; these are equal for all of them. */
export function addressKey(written: string) {
  const text = written.trim().toLowerCase();
  if (/[a-z]/.test(text)) return text;
  const digits = text.replace(/\D/g, '');
  return digits && `+${digits.length === 10 ? '1' : ''}${digits}`;
}
