import { StyleSheet, View } from 'react-native';

import { CameraInput, GalleryInput } from '@/ui/media/PhotoInput';
import type { pickedImage } from '@/ui/media/pickedImage';
import { ProfileImage } from '@/ui/widgets/ProfileImage';

type Props = { name: string; imgUri?: string; onSelect: (image: pickedImage) => void };

/** The user's tile as the TV shows it, and two ways to another picture. */
export const ProfilePhotoInput = ({ name, imgUri, onSelect }: Props) => (
  <View style={styles.column}>
    <ProfileImage name={name} url={imgUri} />
    <View style={styles.inputs}>
      <GalleryInput {...button} buttonText="Photos" onSelect={onSelect} />
      <CameraInput {...button} buttonText="Camera" onSelect={onSelect} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', marginTop: 16, gap: 12 },
  inputs: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  button: { flex: 1, minWidth: 0 },
});
const button = { buttonType: 'button', buttonColor: 'teal_8', buttonStyle: styles.button } as const;
