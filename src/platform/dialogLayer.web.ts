import { useEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import type { View } from 'react-native';

import type { DialogLayer } from './dialogLayer.types';
import { focusScreen } from './screenFocus';

const element = (ref: RefObject<View | null>) => ref.current as unknown as HTMLElement | null;

export const dialogLayer: DialogLayer = {
  useCloseKey(onClose, active) {
    useEffect(() => {
      if (!active) return undefined;
      const listener = (event: KeyboardEvent) => {
        if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
        event.preventDefault();
        onClose();
      };
      // On its way down: text fields keep their keys to themselves.
      document.addEventListener('keydown', listener, true);
      return () => document.removeEventListener('keydown', listener, true);
    }, [onClose, active]);
  },
  useFocusInside(dialog) {
    const last = useRef<Element>(null);
    useLayoutEffect(() => {
      const before = document.activeElement as HTMLElement | null;
      const box = element(dialog);
      // A field in the dialog may have taken the focus for itself, or had it when the dialog was last seen.
      if (box && !box.contains(before)) {
        ((last.current as HTMLElement | null) ?? box).focus({ preventScroll: true });
      }
      return () => {
        last.current = box?.contains(document.activeElement) ? document.activeElement : null;
        // Later, because what lies below can't take the focus until the dialog is gone.
        setTimeout(() => {
          before?.focus({ preventScroll: true });
          // It may have been on a screen that is covered or gone.
          const focused = document.activeElement;
          if (focused === document.body || box?.contains(focused)) focusScreen();
        });
      };
    }, [dialog]);
  },
  useUnreachable(below, blocked) {
    useLayoutEffect(() => {
      const box = element(below);
      if (box) box.inert = blocked;
    }, [below, blocked]);
  },
  useVeil(veil) {
    useLayoutEffect(() => {
      const covered = element(veil)?.parentElement;
      const swallow = (event: UIEvent) => {
        // Only clicks of the keyboard, which count 0, are swallowed: a finger or a mouse has pressed what it meant to.
        if (event instanceof KeyboardEvent ? event.key !== 'Enter' : event.detail > 0) return;
        event.preventDefault();
        event.stopImmediatePropagation();
      };
      covered?.addEventListener('keydown', swallow, true);
      covered?.addEventListener('click', swallow, true);
      return () => {
        covered?.removeEventListener('keydown', swallow, true);
        covered?.removeEventListener('click', swallow, true);
      };
    }, [veil]);
  },
};
