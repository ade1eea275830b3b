import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import type { RingingCall } from '../shared/callDesk';
import { callerSelector, declineCall, onAccept } from '../shared/ringing';
import { VideoCallPermissionWrapper } from '../shared/VideoCallPermissionWrapper';
import { CallerPicture } from './CallerPicture';

/** A TV calls while the app is looked at. */
export default function IncomingCallDialog({ call }: { call: RingingCall }) {
  const { notice, answering, failed } = call;
  const { resident_id, caller_img_url } = notice.payload;
  const phone = useSizeClass() === 'xs';
  const name = useAppSelector((state) => callerSelector(state, notice));
  const [checking, setChecking] = useState(false);
  const heading = `Incoming Video Call from ${name}`;
  const accept = () => {
    setChecking(false);
    void onAccept(notice);
  };
  return (
    <MirunModal isVisible layer="call" accessibilityLabel={heading} containerStyle={{ width: phone ? 343 : 500 }}>
      <View style={styles.content}>
        <CallerPicture id={resident_id} url={caller_img_url} name={name} size={88} />
        <MirunText role="heading" style={[textStyles.dialogHeading, styles.heading]}>
          {heading}
        </MirunText>
        <ErrorText text="Unable to connect to the call." visible={failed} />
        <View style={styles.buttons}>
          <MirunButton title="Accept" disabled={answering} onPress={() => setChecking(true)} testID="acceptCallBtn" />
          <MirunButton
            title="Decline"
            kind="danger"
            disabled={answering}
            onPress={() => declineCall(notice)}
            testID="declineCallBtn"
          />
        </View>
      </View>
      {checking ? (
        <VideoCallPermissionWrapper
          layer="call"
          startCallHandler={accept}
          cancelCallHandler={() => setChecking(false)}
        />
      ) : null}
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16 },
  heading: { textAlign: 'center' },
  buttons: { alignSelf: 'stretch', gap: 8, marginTop: 8 },
});
