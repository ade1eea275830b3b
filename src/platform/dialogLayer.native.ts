import { useEffect } from 'react';
import { AccessibilityInfo, BackHandler } from 'react-native';

import type { DialogLayer } from './dialogLayer.types';

export const dialogLayer: DialogLayer = {
  useCloseKey(onClose, active) {
    useEffect(() => {
      if (!active) return undefined;
      const listener = BackHandler.addEventListener('hardwareBackPress', () => {
        onClose();
        return true;
      });
      return () => listener.remove();
    }, [onClose, active]);
  },
  useFocusInside(dialog, label) {
    useEffect(() => {
      if (dialog.current) AccessibilityInfo.sendAccessibilityEvent(dialog.current, 'focus');
    }, [dialog]);
    useEffect(() => {
      // Phones focus the first thing in the dialog, which alone doesn't say what it is about.
      if (label) AccessibilityInfo.announceForAccessibilityWithOptions(label, { queue: true });
    }, [label]);
  },
  // Phones hide it through the properties of the views themselves.
  useUnreachable() {},
  useVeil() {},
};
