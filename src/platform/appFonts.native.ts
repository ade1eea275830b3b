import { useFonts } from 'expo-font';

import type { UseAppFonts } from './appFonts.types';

export const useAppFonts: UseAppFonts = (files) => {
  const [loaded, error] = useFonts(files);
  return loaded || error !== null;
};
