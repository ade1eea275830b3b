/*
 * Draws a small white label with an icon and fixed words. It takes no props, so whoever renders it
 * decides when it applies; MirunPictures does so for a photo with `feedback_added`.
 */
import { StyleSheet, View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

/** Lies over the top right corner of a photo that shows something else than was noticed. */
export const ReportedMark = () => (
  <View style={styles.mark}>
    <MirunImage source={appImages.false_detection} style={styles.icon} />
    <MirunText style={textStyles.small}>Reported as false detection</MirunText>
  </View>
);

/**
 * Placed absolutely, the label takes no room in the layout and is measured from the box that holds
 * it.
 */
const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: 8,
    right: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  icon: { width: 16, height: 16 },
});
