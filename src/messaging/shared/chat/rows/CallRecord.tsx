import { StyleSheet, View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { callResult } from '../message.logic';
import type { BubbleProps } from './ChatMessage';
import { strongWords, words } from './words';

export const CallRecord = ({ entry }: BubbleProps) => (
  <View style={styles.row}>
    <View style={styles.tile}>
      <MirunImage source={appImages.video} tintColor={colors.ochre_3} style={styles.glyph} />
    </View>
    <View>
      <MirunText style={words}>Video Call</MirunText>
      <MirunText style={strongWords}>{callResult(entry)}</MirunText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: {
    width: 44,
    height: 44,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  glyph: { width: 24, height: 24 },
});
