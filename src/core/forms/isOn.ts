/** Flags come as they are, as text or as a number. */
export const isOn = (flag: unknown) => ['true', '1'].includes(String(flag));
