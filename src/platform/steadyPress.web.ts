import { useEffect } from 'react';

import type { UseSteadyPress } from './steadyPress.types';

/** Who slides further away while pressing has thought better of it. */
const FAR = 10;

/** The button, link or field at an event; a button may draw its inside anew while it is pressed. */
const controlAt = ({ target }: Event) =>
  (target as HTMLElement).closest<HTMLElement>('a, button, input, textarea, [tabindex]') ?? (target as HTMLElement);

/** Not when it is gone, nor under a dialog that has opened meanwhile, nor on a screen that was left. */
const isWithinReach = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');

interface Press {
  x: number;
  y: number;
  control: HTMLElement;
  box: DOMRect;
}

/** Whether the page has put another control where the first one was pressed. A quick press beside it is meant. */
const isReplaced = ({ control, box }: Press, { x, y, control: next }: Press) =>
  !control.contains(next) && x >= box.left && x <= box.right && y >= box.top && y <= box.bottom;

/** Browsers press and focus what has come under the finger by its release; under a mouse, often nothing at all. */
export const useSteadyPress: UseSteadyPress = () => {
  useEffect(() => {
    let touch: Press | undefined;
    let pressed: Press | undefined;
    const touched = (event: PointerEvent) => {
      const control = controlAt(event);
      touch = { x: event.clientX, y: event.clientY, control, box: control.getBoundingClientRect() };
    };
    const clicked = (event: MouseEvent) => {
      // Keys click without a touch, and the click that is given on here comes by again.
      const start = event.isTrusted && event.detail > 0 ? touch : undefined;
      touch = undefined;
      if (!start) return;
      // Who presses twice in haste doesn't mean what the first press has brought under the finger.
      if (event.detail > 1 && pressed && isReplaced(pressed, start)) {
        event.preventDefault();
        event.stopImmediatePropagation();
        return;
      }
      pressed = start;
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
