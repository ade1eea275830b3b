const SECRET = new Set([
  'token', 'access_token', 'auth_token', 'device_token', 'otp', 'password', 'connect_code', 'api_key', 'authorization',
]);
const HIDDEN = '[hidden]';

// A secret inside a longer text that holds JSON: "token":"…", also with escaped quotes, and in a query string.
const names = [...SECRET].join('|');
const inJson = new RegExp(`(\\\\*"(?:${names})\\\\*"\\s*:\\s*)(\\\\*"(?:(?!\\\\*").)*\\\\*"|[^\\s,}\\]]+)`, 'gi');
const inQuery = new RegExp(`([?&](?:${names})=)[^&\\s"]+`, 'gi');
const inHeader = /(Token token=)[^\s"]+/gi;

export function redactText(text: string) {
  return text.replace(inJson, `$1"${HIDDEN}"`).replace(inQuery, `$1${HIDDEN}`).replace(inHeader, `$1${HIDDEN}`);
}

/** A copy that is fit for a log: secrets are hidden at any depth, also inside JSON texts. */
export function redact(value: unknown, seen: unknown[] = []): unknown {
  if (typeof value === 'string') return redactText(value);
  if (value === null || typeof value !== 'object' || value instanceof Error) return value;
  if (seen.includes(value)) return '[circular]';
  const path = [...seen, value];
  if (Array.isArray(value)) return value.map((entry) => redact(entry, path));
  return Object.fromEntries(
    Object.entries(value).map(([key, entry]) => [
      key,
      SECRET.has(key.toLowerCase()) && entry != null && entry !== '' ? HIDDEN : redact(entry, path),
    ]),
  );
}
