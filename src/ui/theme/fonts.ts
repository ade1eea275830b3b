import type { FontFamily } from '@/platform/appFonts.types';

/** The family carries the weight: pick one of these instead of a `fontWeight`. */
export const fonts = {
  light: 'Poppins_300Light',
  regular: 'Poppins_400Regular',
  medium: 'Poppins_500Medium',
  semibold: 'Poppins_600SemiBold',
} as const satisfies Record<string, FontFamily>;

export type FontName = keyof typeof fonts;
