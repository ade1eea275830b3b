import { ActivityIndicator, StyleSheet, View, type ActivityIndicatorProps } from 'react-native';

import { colors } from '../theme/colors';

/** A veil over its whole parent while something loads. */
export const MirunLoadingView = ({
  animating = true,
  size = 'large',
}: Pick<ActivityIndicatorProps, 'animating' | 'size'>) => (
  <View style={styles.veil} testID="loadingView" role="progressbar" accessibilityLabel="Loading" aria-busy>
    <ActivityIndicator animating={animating} size={size} color={colors.winter_green_5} />
  </View>
);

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
