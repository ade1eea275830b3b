import { StyleSheet, View } from 'react-native';

import { ProfileImage } from '@/ui/widgets/ProfileImage';
import { CameraInput, GalleryInput } from '@/ui/media/PhotoInput';
import type { pickedImage } from '@/ui/media/pickedImage';
import { colors } from '@/ui/theme/colors';

type Props = { name: string; imgUri?: string; onSelect: (image: pickedImage) => void };

/** The user's tile as the TV shows it, and two ways to another picture. */
export const ProfilePhotoInput = ({ name, imgUri, onSelect }: Props) => (
  <View style={styles.column}>
    <ProfileImage name={name} url={imgUri} />
    <View style={styles.inputs}>
      <GalleryInput onSelect={onSelect} iconColor={colors.winter_green_5} />
      <CameraInput onSelect={onSelect} iconColor={colors.winter_green_5} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', marginTop: 16, gap: 8 },
  inputs: { flexDirection: 'row', gap: 24 },
});
