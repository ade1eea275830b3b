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
  useFocusInside(dialog) {
    useEffect(() => {
      if (dialog.current) AccessibilityInfo.sendAccessibilityEvent(dialog.current, 'focus');
    }, [dialog]);
  },
  // Phones hide it through the properties of the views themselves.
  useUnreachable() {},
};
