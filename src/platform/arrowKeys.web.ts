import { useEffect } from 'react';

import type { UseArrowKeys } from './arrowKeys.types';

export const useArrowKeys: UseArrowKeys = (list) => {
  useEffect(() => {
    const listener = (event: KeyboardEvent) => {
      const box = list.current as unknown as HTMLElement | null;
      const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
      if (!box || !step) return;
      event.preventDefault();
      const rows = [...box.querySelectorAll<HTMLElement>('[tabindex="0"]')];
      const at = rows.indexOf(document.activeElement as HTMLElement);
      rows[at < 0 ? 0 : Math.min(rows.length - 1, Math.max(0, at + step))]?.focus();
    };
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, [list]);
};
