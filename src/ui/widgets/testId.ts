/** The automation identifier of a widget: the caller's own, else one made of a prefix and what the widget shows. */
export const testId = (given: string | undefined, prefix: string, label: string | number = '') =>
  given ?? `${prefix}${label}`;
