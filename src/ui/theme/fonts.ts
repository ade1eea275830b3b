import { Poppins_300Light } from '@expo-google-fonts/poppins/300Light';
import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold';

/** The family carries the weight: pick one of these instead of a `fontWeight`. */
export const fonts = {
  light: 'Poppins_300Light',
  regular: 'Poppins_400Regular',
  medium: 'Poppins_500Medium',
  semibold: 'Poppins_600SemiBold',
} as const;

export type FontName = keyof typeof fonts;

/** The font files by family name, for `useAppFonts` at start-up. */
export const fontFiles = { Poppins_300Light, Poppins_400Regular, Poppins_500Medium, Poppins_600SemiBold };
