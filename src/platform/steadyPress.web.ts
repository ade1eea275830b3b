import { useEffect } from 'react';

import type { UseSteadyPress } from './steadyPress.types';

/** Who slides further away while pressing has thought better of it. */
const FAR = 10;

/** The button, link or field at an event; a button may draw its inside anew while it is pressed. */
const controlAt = ({ target }: Event) =>
  (target as HTMLElement).closest<HTMLElement>('a, button, input, textarea, [tabindex]') ?? (target as HTMLElement);

/** Not when it is gone, nor under a dialog that has opened meanwhile, nor on a screen that was left. */
const isWithinReach = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');

/** Browsers press and focus what has come under the finger by its release; under a mouse, often nothing at all. */
export const useSteadyPress: UseSteadyPress = () => {
  useEffect(() => {
    let touch: { x: number; y: number; control: HTMLElement } | undefined;
    let pressed: HTMLElement | undefined;
    const touched = (event: PointerEvent) => {
      touch = { x: event.clientX, y: event.clientY, control: controlAt(event) };
    };
    const clicked = (event: MouseEvent) => {
      // Keys click without a touch, and the click that is given on here comes by again.
      const start = event.isTrusted && event.detail > 0 ? touch : undefined;
      touch = undefined;
      if (!start) return;
      // Who presses twice in haste doesn't mean what the first press has brought under the finger.
      if (event.detail > 1 && pressed !== start.control) {
        event.preventDefault();
        event.stopImmediatePropagation();
        return;
      }
      pressed = start.control;
      if (start.control === controlAt(event)) return;
      if (Math.hypot(event.clientX - start.x, event.clientY - start.y) > FAR) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      if (!isWithinReach(start.control)) return;
      start.control.focus({ preventScroll: true });
      start.control.click();
    };
    window.addEventListener('pointerdown', touched, true);
    window.addEventListener('click', clicked, true);
    return () => {
      window.removeEventListener('pointerdown', touched, true);
      window.removeEventListener('click', clicked, true);
    };
  }, []);
};
