/** Registers the fonts (family name to file). False while the app must not draw text yet. */
export type UseAppFonts = (files: Record<string, number>) => boolean;
