import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import type { listPopup } from '@/core/records/dialogs';

import { colors } from '../theme/colors';
import { PressableWithoutFeedback } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';
import { Overlay, type OverlayLayer } from './Overlay';
import { Rise } from './Rise';

type Props = {
  layer?: OverlayLayer;
  label?: string;
  /** A tap beside the content, Escape and the back key; without it the content stays until its owner removes it. */
  onClose?: () => void;
  /** A point of the window to open at, for every size but phones, where the content stands at the bottom. */
  position?: listPopup['position'];
  /** The same place on every window. */
  place?: 'centre' | 'bottom' | 'sheet';
  children: ReactNode;
};

/** Dims the app and stands its content on top; what is taller than the window scrolls. */
export function OverlayPage({ layer, label, onClose, position, place, children }: Props) {
  const phone = useSizeClass() === 'xs';
  const standing = place ?? (phone ? 'bottom' : position ? 'anchored' : 'centre');
  return (
    <Overlay layer={layer} label={label} onClose={onClose}>
      <PressableWithoutFeedback
        style={styles.backdrop}
        onPress={onClose}
        accessible={false}
        tabIndex={-1}
        testID="overlayBackdrop"
      />
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[styles.page, styles[standing]]}
        keyboardShouldPersistTaps="handled"
        pointerEvents="box-none"
      >
        <Rise style={standing === 'anchored' && position ? anchor(position) : styles.content}>{children}</Rise>
      </ScrollView>
    </Overlay>
  );
}

// Margins, not a fixed place: what reaches beyond the window can be scrolled to.
const anchor = ({ top, left, right }: NonNullable<listPopup['position']>) =>
  ({
    marginTop: top,
    marginLeft: left,
    marginRight: right,
    alignSelf: left === undefined ? 'flex-end' : 'flex-start',
  }) as const;

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.blackOpacity },
  scroll: { flex: 1 },
  page: { flexGrow: 1, paddingTop: 24, pointerEvents: 'box-none' },
  centre: { justifyContent: 'center', paddingBottom: 24 },
  anchored: { paddingTop: 0, paddingBottom: 24 },
  sheet: { justifyContent: 'flex-end' },
  content: { width: '100%', alignItems: 'center', pointerEvents: 'box-none' },
  bottom: { justifyContent: 'flex-end', paddingBottom: 50 },
});
