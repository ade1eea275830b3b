const SECRET = new Set([
  'token',
  'access_token',
  'auth_token',
  'device_token',
  'otp',
  'password',
  'connect_code',
  'api_key',
  'authorization',
]);
const HIDDEN = '[hidden]';

// A secret inside a longer text that holds JSON: "token":"…", also with escaped quotes, and in a query string.
const names = [...SECRET].join('|');
const inJson = new RegExp(`(\\\\*"(?:${names})\\\\*"\\s*:\\s*)(\\\\*"(?:(?!\\\\*").)*\\\\*"|[^\\s,}\\]]+)`, 'gi');
const inQuery = new RegExp(`([?&](?:${names})=)[^&\\s"]+`, 'gi');
const inHeader = /(Token token=)[^\s"]+/gi;

function redactText(text: string) {
  return text.replace(inJson, `$1"${HIDDEN}"`).replace(inQuery, `$1${HIDDEN}`).replace(inHeader, `$1${HIDDEN}`);
}

/** Of a community's 2,000 residents a log tells no more than of the first. */
const LONGEST = 20;
const rest = (length: number) => (length > LONGEST ? [`… ${length - LONGEST} more`] : []);

/** A copy that is fit for a log: secrets are hidden at any depth, also inside JSON texts, and long lists are cut. */
export function redact(value: unknown, seen: unknown[] = []): unknown {
  if (typeof value === 'string') return redactText(value);
  if (value === null || typeof value !== 'object' || value instanceof Error) return value;
  if (seen.includes(value)) return '[circular]';
  const path = [...seen, value];
  if (Array.isArray(value))
    return [...value.slice(0, LONGEST).map((entry) => redact(entry, path)), ...rest(value.length)];
  const entries = Object.entries(value);
  const shown = entries
    .slice(0, LONGEST)
    .map(([key, entry]) => [
      key,
      SECRET.has(key.toLowerCase()) && entry != null && entry !== '' ? HIDDEN : redact(entry, path),
    ]);
  return Object.fromEntries([...shown, ...rest(entries.length).map((text) => [text, ''])]);
}
