import { useEffect } from 'react';

import type { UseSteadyPress } from './steadyPress.types';

/** Who slides further away while pressing has thought better of it. */
const FAR = 10;

/** Not under a dialog that has opened meanwhile, nor on a screen that was left. */
const isWithinReach = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');

/** Browsers press what has come under the finger by its release; under a mouse, often nothing at all. */
export const useSteadyPress: UseSteadyPress = () => {
  useEffect(() => {
    let touch: { x: number; y: number; path: Element[] } | undefined;
    const touched = (event: PointerEvent) => {
      touch = { x: event.clientX, y: event.clientY, path: event.composedPath() as Element[] };
    };
    const clicked = (event: MouseEvent) => {
      // Keys click without a touch, and the click that is given on here comes by again.
      const start = event.isTrusted && event.detail > 0 ? touch : undefined;
      touch = undefined;
      // A button may have drawn its inside anew.
      const target = start?.path.find(({ isConnected }) => isConnected);
      if (!start || !target || target === event.target) return;
      if (Math.hypot(event.clientX - start.x, event.clientY - start.y) > FAR) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      if (isWithinReach(target)) target.dispatchEvent(new MouseEvent('click', event));
    };
    window.addEventListener('pointerdown', touched, true);
    window.addEventListener('click', clicked, true);
    return () => {
      window.removeEventListener('pointerdown', touched, true);
      window.removeEventListener('click', clicked, true);
    };
  }, []);
};
