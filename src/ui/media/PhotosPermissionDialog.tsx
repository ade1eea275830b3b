import { StyleSheet } from 'react-native';

import { permissions } from '@/core/access/permissions';

import { MirunModal } from '../frames/MirunModal';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunText } from '../widgets/MirunText';

type Props = { visible?: boolean; variant?: 'gallery' | 'camera' | ''; openSettingsHandler: () => void; cancelHandler: () => void };

export function PhotosPermissionDialog({ visible, variant, openSettingsHandler, cancelHandler }: Props) {
  const openSettings = () => {
    permissions.openAppSettings();
    openSettingsHandler();
  };
  return (
    <MirunModal isVisible={visible} onClose={cancelHandler} accessibilityLabel="Permission Required">
      <MirunText accessibilityRole="header" style={textStyles.dialogHeading}>Permission Required</MirunText>
      <MirunText style={styles.text}>
        {`Please allow VelmoraTV to access your ${variant === 'gallery' ? 'photos and camera' : 'camera'} in Settings.`}
      </MirunText>
      <MirunButton title="Go to Settings" style={styles.first} onPress={openSettings} />
      <MirunButton title="Cancel" kind="quiet" style={styles.button} onPress={cancelHandler} />
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  text: { ...textStyles.message, color: colors.gray_2, marginTop: 8 },
  first: { width: '100%', marginTop: 24, marginBottom: 8 },
  button: { width: '100%' },
});
