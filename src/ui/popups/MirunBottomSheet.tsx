import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { OverlayPage } from '../overlays/OverlayPage';
import { colors } from '../theme/colors';
import { overlayShadow } from '../theme/overlayShadow';

type Props = { isVisible?: boolean; onBackdropPress?: () => void; accessibilityLabel?: string; children?: ReactNode };

export const MirunBottomSheet = ({ isVisible, onBackdropPress, accessibilityLabel, children }: Props) =>
  isVisible ? (
    <OverlayPage place="sheet" onClose={onBackdropPress} label={accessibilityLabel}>
      <Sheet>{children}</Sheet>
    </OverlayPage>
  ) : null;

function Sheet({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.sheet, { paddingBottom: 24 + bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxWidth: 500,
    padding: 24,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.light_ochre_9,
    ...overlayShadow,
  },
});
