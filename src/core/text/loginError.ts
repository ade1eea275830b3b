type Kind = 'email' | 'mobile_number';

/** The app server's texts by message code, some worded per kind of address; `default`, `email` and `mobile_number` are plain. */
export type ErrorTexts = Record<string, string | Partial<Record<Kind, string>> | undefined>;

const FALLBACK = 'Something went wrong. Please try again.';

// The order counts: "$TYPE" also fits the start of a "$TYPE_MSG". A function as the replacement keeps "$&" in typed texts as it is.
const fill = (template: string, values: Record<string, string>) =>
  Object.entries(values).reduce((text, [placeholder, value]) => text.replace(placeholder, () => value), template);

/** What to tell someone whose sign-in was refused with `code`; `typed` is the e-mail address or phone number. */
export function modifyLoginError(
  texts: ErrorTexts | null | undefined,
  code: string | null | undefined,
  typed?: string | null,
  attemptsLeft?: number,
) {
  const plain = (key: string) => {
    const text = texts?.[key];
    return typeof text === 'string' ? text : '';
  };
  const kind: Kind = typed == null || /[a-z]/i.test(typed) ? 'email' : 'mobile_number';
  const byEmail = kind === 'email';
  const entry = code ? texts?.[code] : undefined;
  const value = typed ?? '';

  if (!entry) return plain('default') ? plain('default') + (code ?? '') : FALLBACK;
  if (typeof entry === 'string') {
    return fill(entry, {
      $TYPE: byEmail ? 'email' : 'mobile number',
      $VALUE: value,
      $TYPE_MSG: plain(kind),
      $NEXT_LINE: '\n',
      // The spelling is the server's.
      $ATTEMPT_REMANING: String(attemptsLeft ?? ''),
      $MODE: byEmail ? 'email' : 'SMS',
    });
  }
  const template = entry[kind];
  return template
    ? fill(template, { $VALUE: value, $TYPE_MSG: plain(kind), $NEXT_LINE: '\n\n' })
    : plain('default') || FALLBACK;
}
