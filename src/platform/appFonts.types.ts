/** Each weight is a family of its own. */
export type FontFamily = 'Poppins_300Light' | 'Poppins_400Regular' | 'Poppins_500Medium' | 'Poppins_600SemiBold';

/** Registers the fonts. False while the app must not draw text yet. */
export type UseAppFonts = () => boolean;
