import { FontDisplay, loadAsync } from 'expo-font';
import { useEffect } from 'react';

import type { UseAppFonts } from './appFonts.types';

/** The browser draws at once in its own font and swaps when the files are there. */
export const useAppFonts: UseAppFonts = (files) => {
  useEffect(() => {
    for (const [family, uri] of Object.entries(files)) {
      loadAsync({ [family]: { uri, display: FontDisplay.SWAP } }).catch(() => undefined);
    }
  }, [files]);
  return true;
};
