import { useEffect } from 'react';

import type { UseKeyPress } from './keyPress.types';

export const useKeyPress: UseKeyPress = (listener) => {
  useEffect(() => {
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, [listener]);
};
