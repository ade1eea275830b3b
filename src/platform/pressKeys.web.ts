import { useEffect } from 'react';

import type { UsePressKeys } from './pressKeys.types';

/** By key: what browsers press only where it is an element of their own. */
const pressed: Record<string, string[]> = {
  ' ': ['switch', 'checkbox', 'radio', 'combobox', 'menuitem', 'tab'],
  Enter: ['link'],
};

export const usePressKeys: UsePressKeys = () => {
  useEffect(() => {
    const listener = (event: KeyboardEvent) => {
      const target = event.target as HTMLElement;
      if (!pressed[event.key]?.includes(target.getAttribute('role') ?? '')) return;
      event.preventDefault();
      if (!event.repeat) target.click();
    };
    // On its way down: pressables keep Enter to themselves.
    document.addEventListener('keydown', listener, true);
    return () => document.removeEventListener('keydown', listener, true);
  }, []);
};
