import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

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
  /** Where the content stands on every window but phones, where it stands at the bottom. */
  position?: StyleProp<ViewStyle>;
  /** The same place on every window. */
  place?: 'centre' | 'bottom' | 'sheet';
  children: ReactNode;
};

/** Dims the app and stands its content on top; what is taller than the window scrolls. */
export function OverlayPage({ layer, label, onClose, position, place, children }: Props) {
  const phone = useSizeClass() === 'xs';
  const standing = place ?? (phone ? 'bottom' : 'centre');
  return (
    <Overlay layer={layer} label={label} onClose={onClose}>
      <PressableWithoutFeedback style={styles.backdrop} onPress={onClose} accessible={false} tabIndex={-1} testID="overlayBackdrop" />
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[styles.page, styles[standing]]}
        keyboardShouldPersistTaps="handled"
        pointerEvents="box-none"
      >
        <Rise style={position && !phone ? position : styles.content}>{children}</Rise>
      </ScrollView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.blackOpacity },
  scroll: { flex: 1 },
  page: { flexGrow: 1, paddingTop: 24, pointerEvents: 'box-none' },
  centre: { justifyContent: 'center', paddingBottom: 24 },
  sheet: { justifyContent: 'flex-end' },
  content: { width: '100%', alignItems: 'center', pointerEvents: 'box-none' },
  bottom: { justifyContent: 'flex-end', paddingBottom: 50 },
});
