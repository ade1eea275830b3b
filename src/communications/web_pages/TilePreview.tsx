import { StyleSheet, View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

/** A web page as the TVs offer it. */
export const TilePreview = ({ name, size }: { name: string; size: number }) => (
  <View style={[styles.tile, { width: size, height: size }]} aria-hidden>
    <MirunImage source={appImages.globe} tintColor={colors.gray_5} style={{ width: size / 3, height: size / 3 }} />
    <MirunText numberOfLines={2} style={[textStyles.label, styles.name]}>
      {name}
    </MirunText>
  </View>
);

const styles = StyleSheet.create({
  tile: { borderRadius: 6, alignItems: 'center', justifyContent: 'center', padding: 4, backgroundColor: colors.gray_2 },
  name: { color: colors.white, textAlign: 'center' },
});
