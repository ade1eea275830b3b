import { useEffect, useLayoutEffect, type RefObject } from 'react';
import type { View } from 'react-native';

import type { DialogLayer } from './dialogLayer.types';

const element = (ref: RefObject<View | null>) => ref.current as unknown as HTMLElement | null;

export const dialogLayer: DialogLayer = {
  useCloseKey(onClose, active) {
    useEffect(() => {
      if (!active) return undefined;
      const listener = (event: KeyboardEvent) => {
        if (event.key !== 'Escape' || event.defaultPrevented) return;
        event.preventDefault();
        onClose();
      };
      document.addEventListener('keydown', listener);
      return () => document.removeEventListener('keydown', listener);
    }, [onClose, active]);
  },
  useFocusInside(dialog) {
    useLayoutEffect(() => {
      const before = document.activeElement as HTMLElement | null;
      const box = element(dialog);
      // A field in the dialog may have taken the focus for itself.
      if (box && !box.contains(before)) box.focus({ preventScroll: true });
      // Later, because what lies below can't take the focus until the dialog is gone.
      return () => void setTimeout(() => before?.isConnected && before.focus({ preventScroll: true }));
    }, [dialog]);
  },
  useUnreachable(below, blocked) {
    useLayoutEffect(() => {
      const box = element(below);
      if (box) box.inert = blocked;
    }, [below, blocked]);
  },
};
