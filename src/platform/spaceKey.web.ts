import { useEffect } from 'react';

import type { UseSpaceKey } from './spaceKey.types';

const flips = new Set(['switch', 'checkbox', 'radio']);

export const useSpaceKey: UseSpaceKey = () => {
  useEffect(() => {
    const listener = (event: KeyboardEvent) => {
      const target = event.target as HTMLElement;
      if (event.key !== ' ' || !flips.has(target.getAttribute('role') ?? '')) return;
      event.preventDefault();
      target.click();
    };
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, []);
};
