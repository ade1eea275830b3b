import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { residentUuidSelector } from '@/core/store/resident';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { CallerPicture } from './CallerPicture';
import { declineScreenshare } from './screenshare';

/** A resident's TV asks to share its screen. */
export default function ScreenshareIncomingDialog({ uuid, onClose }: { uuid: string; onClose: () => void }) {
  const resident = useAppSelector((state) => residentUuidSelector(state.resident, uuid));
  const accept = () => {
    navigateTo('SCREENSHARE', { outgoing: false });
    onClose();
  };
  const decline = () => {
    declineScreenshare();
    onClose();
  };
  return (
    <MirunModal isVisible layer="screenshare" accessibilityLabel="Incoming Video Call">
      <View style={styles.content}>
        <MirunText style={textStyles.message}>Incoming Video Call</MirunText>
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {resident?.name}
        </MirunText>
        <CallerPicture id={resident?.id} name={resident?.name} url={resident?.profile_picture?.url} size={96} />
        <View style={styles.buttons}>
          <MirunButton title="Accept" style={styles.button} onPress={accept} />
          <MirunButton title="Decline" kind="danger" style={styles.button} onPress={decline} />
        </View>
      </View>
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 8, marginTop: 12 },
  button: { flex: 1, minWidth: 0 },
});
