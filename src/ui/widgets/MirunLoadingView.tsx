import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View, type ActivityIndicatorProps } from 'react-native';

import { dialogLayer } from '@/platform/dialogLayer';

import { colors } from '../theme/colors';

/** A veil over its whole parent while something loads. */
export function MirunLoadingView({
  animating = true,
  size = 'large',
}: Pick<ActivityIndicatorProps, 'animating' | 'size'>) {
  const veil = useRef<View>(null);
  dialogLayer.useVeil(veil);
  return (
    <View
      ref={veil}
      style={styles.veil}
      testID="loadingView"
      role="progressbar"
      accessibilityLabel="Loading"
      aria-busy
      accessibilityViewIsModal
    >
      <ActivityIndicator animating={animating} size={size} color={colors.winter_green_5} />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.bodyBackground,
    opacity: 0.8,
  },
});
