/** Puts values in place of a server text's placeholders, each where it first stands. */
export const fillText = (text: string | undefined, values: Readonly<Record<string, string>>) =>
  Object.entries(values).reduce((filled, [placeholder, value]) => filled.replace(placeholder, () => value), text ?? '');
