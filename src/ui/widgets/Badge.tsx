import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';

/** A red dot over a button that wants attention. */
export const Badge = ({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) => (
  <View style={[styles.place, containerStyle]}>
    <View style={styles.dot} />
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.magenta_5 },
});
