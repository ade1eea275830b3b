import { StyleSheet } from 'react-native';

import type { Id } from '@/core/records/common';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { ProfileImage } from '@/ui/widgets/ProfileImage';

export interface Person {
  id: Id;
  name: string;
  profile_picture?: { url?: string | null } | null;
}

interface Props {
  person: Person;
  onPress?: () => void;
  /** The row leads to others. */
  arrow?: boolean;
}

/** A resident or a community. */
export const PersonRow = ({ person: { id, name, profile_picture }, onPress, arrow }: Props) => (
  <MirunPressable accessibilityLabel={name} onPress={onPress} style={styles.row}>
    <ProfileImage
      id={id}
      url={profile_picture?.url}
      name={name}
      hideName
      style={styles.face}
      imgStyle={styles.face}
      textStyle={styles.initial}
    />
    <MirunText style={[textStyles.strong, styles.name]} numberOfLines={1}>
      {name}
    </MirunText>
    {arrow ? <MirunImage source={appImages.right_arrow} style={styles.arrow} /> : null}
  </MirunPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 16 },
  face: { width: 40, height: 40, borderRadius: 6, marginBottom: 0 },
  initial: { fontSize: 20, lineHeight: 28 },
  name: { flex: 1 },
  arrow: { width: 20, height: 20 },
});
