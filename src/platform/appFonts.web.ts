import ranges from '@fontsource/poppins/unicode.json';
import { useEffect } from 'react';

import type { FontFamily, UseAppFonts } from './appFonts.types';

type Script = keyof typeof ranges;

const files: Record<FontFamily, Record<Script, string>> = {
  Poppins_300Light: {
    latin: require('@fontsource/poppins/files/poppins-latin-300-normal.woff2'),
    'latin-ext': require('@fontsource/poppins/files/poppins-latin-ext-300-normal.woff2'),
    devanagari: require('@fontsource/poppins/files/poppins-devanagari-300-normal.woff2'),
  },
  Poppins_400Regular: {
    latin: require('@fontsource/poppins/files/poppins-latin-400-normal.woff2'),
    'latin-ext': require('@fontsource/poppins/files/poppins-latin-ext-400-normal.woff2'),
    devanagari: require('@fontsource/poppins/files/poppins-devanagari-400-normal.woff2'),
  },
  Poppins_500Medium: {
    latin: require('@fontsource/poppins/files/poppins-latin-500-normal.woff2'),
    'latin-ext': require('@fontsource/poppins/files/poppins-latin-ext-500-normal.woff2'),
    devanagari: require('@fontsource/poppins/files/poppins-devanagari-500-normal.woff2'),
  },
  Poppins_600SemiBold: {
    latin: require('@fontsource/poppins/files/poppins-latin-600-normal.woff2'),
    'latin-ext': require('@fontsource/poppins/files/poppins-latin-ext-600-normal.woff2'),
    devanagari: require('@fontsource/poppins/files/poppins-devanagari-600-normal.woff2'),
  },
};

/** The browser draws at once in its own font, loads the files whose characters a page shows, and swaps when they are there. */
export const useAppFonts: UseAppFonts = () => {
  useEffect(() => {
    for (const [family, parts] of Object.entries(files)) {
      for (const [script, file] of Object.entries(parts)) {
        const unicodeRange = ranges[script as Script];
        document.fonts.add(new FontFace(family, `url(${file})`, { display: 'swap', unicodeRange }));
      }
    }
  }, []);
  return true;
};
