import { colors } from '@/ui/theme/colors';
import { fonts } from '@/ui/theme/fonts';

/** White on the bubbles' colours is hard to read: the words are larger and stronger for it. */
export const words = { color: colors.white, fontFamily: fonts.medium, fontSize: 18, lineHeight: 26 } as const;
export const strongWords = { ...words, fontFamily: fonts.semibold } as const;
