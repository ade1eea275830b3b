import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { colors } from '@/ui/theme/colors';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { cancelUpload } from '../../media/uploads';

export const CELL = 80;

interface Props {
  id: Id;
  source: string | undefined;
  label: string;
  /** Said in place of a picture that is no more. */
  deleted: string | undefined;
  isUploading: boolean;
}

/** A photo, or the still of a video. While it is on its way a press takes it back. */
export function MediaCell({ id, source, label, deleted, isUploading }: Props) {
  if (deleted) {
    return (
      <View style={[styles.cell, styles.deleted]}>
        <MirunText type="medium" style={styles.word}>
          {deleted}
        </MirunText>
      </View>
    );
  }
  const picture = (
    <MirunImage source={source ? { uri: source } : undefined} accessibilityLabel={label} style={styles.cell} />
  );
  if (!isUploading) return picture;
  return (
    <MirunPressable accessibilityLabel={`Cancel ${label}`} onPress={() => cancelUpload(id)}>
      {picture}
      <View style={styles.veil}>
        <ActivityIndicator color={colors.white} />
      </View>
      <MirunIcon name="close" size={32} width={24} height={24} iconColor={colors.white} style={styles.close} />
    </MirunPressable>
  );
}

const styles = StyleSheet.create({
  cell: { width: CELL, height: CELL, borderRadius: 6, backgroundColor: colors.light_ochre_8 },
  deleted: { alignItems: 'center', justifyContent: 'center', padding: 4, backgroundColor: colors.gray_2 },
  word: { fontSize: 14, lineHeight: 20, color: colors.white, textAlign: 'center' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.blackOpacity,
  },
  close: { position: 'absolute', top: 0, right: 0 },
});
