import { useEffect } from 'react';

import type { UseSpaceKey } from './spaceKey.types';

const pressed = new Set(['switch', 'checkbox', 'radio', 'combobox', 'menuitem', 'tab']);

export const useSpaceKey: UseSpaceKey = () => {
  useEffect(() => {
    const listener = (event: KeyboardEvent) => {
      const target = event.target as HTMLElement;
      if (event.key !== ' ' || !pressed.has(target.getAttribute('role') ?? '')) return;
      event.preventDefault();
      if (!event.repeat) target.click();
    };
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, []);
};
