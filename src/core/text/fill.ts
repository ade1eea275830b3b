/**
 * Fills the placeholders of a server's text, "#{RESIDENT_NAME}" or "${RESIDENT_NAME}", at their first occurrence or at
 * `every` one.
 */
export function fill(
  text: string | number | null | undefined,
  values: Readonly<Record<string, string | number | null | undefined>>,
  every = false,
) {
  return Object.entries(values).reduce(
    (filled, [name, value]) =>
      filled.replace(new RegExp(`[#$]\\{${name}\\}`, every ? 'g' : ''), () => String(value ?? '')),
    String(text ?? ''),
  );
}
