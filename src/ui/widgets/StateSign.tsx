import { StyleSheet, View } from 'react-native';

import { appImages, type ImageName } from '../theme/appImages';
import { colors } from '../theme/colors';
import { MirunImage } from './MirunImage';

/** Stands above the words of a page that has nothing to show, or that failed. */
export const StateSign = ({ image = 'alert_fill', failed = false }: { image?: ImageName; failed?: boolean }) => (
  <View style={[styles.circle, failed ? styles.failed : null]}>
    <MirunImage source={appImages[image]} tintColor={failed ? colors.remote_3 : colors.ochre_3} style={styles.glyph} />
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.light_ochre_8,
  },
  failed: { backgroundColor: colors.magenta_9 },
  glyph: { width: 36, height: 36 },
});
