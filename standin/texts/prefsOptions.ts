/** Texts and lists of the app's screens, by the key that each screen asks for. */
export const prefsOptions: Record<string, unknown> = {};
