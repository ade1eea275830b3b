import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface DialogLayer {
  /** The back key of a phone or Escape on a keyboard closes the dialog on top. */
  useCloseKey(onClose: () => void, active: boolean): void;
  /** Focus goes into a dialog when it opens, a screen reader says its label, and focus goes back when it closes. */
  useFocusInside(dialog: RefObject<View | null>, label: string | undefined): void;
  /** While a dialog is open, neither keyboard nor screen reader reaches what lies below it. */
  useUnreachable(below: RefObject<View | null>, blocked: boolean): void;
  /** What a veil lies over isn't pressed by a key or a screen reader either. The focus stays where it is. */
  useVeil(veil: RefObject<View | null>): void;
}
