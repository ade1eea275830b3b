import ranges from '@fontsource/poppins/unicode.json';
import { useEffect } from 'react';

import type { FontFamily, UseAppFonts } from './appFonts.types';
import { network } from './network';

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

/** Browsers never ask again for a font that they couldn't load. */
function addFont(...given: ConstructorParameters<typeof FontFace>) {
  const font = new FontFace(...given);
  document.fonts.add(font);
  font.loaded.catch(() => {
    const stop = network.onReturn(() => {
      stop();
      document.fonts.delete(font);
      addFont(...given);
    });
  });
}

/** The browser draws at once in its own font, loads the files whose characters a page shows, and swaps when they are there. */
export const useAppFonts: UseAppFonts = () => {
  useEffect(() => {
    for (const [family, parts] of Object.entries(files)) {
      for (const [script, file] of Object.entries(parts)) {
        const unicodeRange = ranges[script as Script];
        addFont(family, `url(${file})`, { display: 'swap', unicodeRange });
      }
    }
  }, []);
  return true;
};
