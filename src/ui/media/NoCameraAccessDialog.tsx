import { StyleSheet } from 'react-native';

import { permissions } from '@/core/access/permissions';

import { MirunModal } from '../frames/MirunModal';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunText } from '../widgets/MirunText';

type Props = { isVisible: boolean; type: 'photos' | 'videos'; cancelHandler: () => void };

/** For a camera that the phone no longer asks about. */
export function NoCameraAccessDialog({ isVisible, type, cancelHandler }: Props) {
  const openSettings = () => {
    permissions.openAppSettings();
    cancelHandler();
  };
  return (
    <MirunModal isVisible={isVisible} onBackdropPress={cancelHandler} containerStyle={styles.box} accessibilityLabel="No Camera Access">
      <MirunText style={textStyles.dialogHeading} role="heading">No Camera Access</MirunText>
      <MirunText style={textStyles.message}>
        {`To take a ${type === 'photos' ? 'photo' : 'video'}, you need to first grant VelmoraTV access to your phone's camera.`}
      </MirunText>
      <MirunText style={textStyles.message}>{"Go to Settings to update VelmoraTV's camera access."}</MirunText>
      <MirunButton title="Go to Settings" style={styles.button} onPress={openSettings} />
      <MirunButton title="Cancel" kind="quiet" style={styles.button} onPress={cancelHandler} />
    </MirunModal>
  );
}

const styles = StyleSheet.create({ box: { gap: 12 }, button: { alignSelf: 'stretch' } });
