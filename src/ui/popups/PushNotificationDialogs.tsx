import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { permissions } from '@/core/access/permissions';
import { getBrowserInfo } from '@/core/logging/deviceInfo';

import { MirunBulletText } from '../text/MirunBulletText';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunMiniModal } from './MirunMiniModal';

const title = 'Push Notifications are Disabled';

type DisabledProps = { isVisible?: boolean; onSelect: () => void; onClose: () => void };

function PushNotificationDisabledDialog({ isVisible, onSelect, onClose }: DisabledProps) {
  const [device, setDevice] = useState('');
  useEffect(() => {
    void getBrowserInfo().then(({ name }) => setDevice(name));
  }, []);
  return (
    <MirunMiniModal isVisible={isVisible} onClose={onClose} width={500} accessibilityLabel={title}>
      <MirunImage source={appImages.error_warning_line} style={styles.sign} />
      <MirunText role="heading" style={[textStyles.dialogHeading, styles.heading]}>
        {title}
      </MirunText>
      <MirunBulletText
        style={styles.text}
        text={`•Push notifications are disabled on your current device (${device}).•You can manage how you receive notifications at any time by going to Manage Account >>> Notification Settings.`}
      />
      <MirunButton title="Notification Settings" style={styles.button} onPress={onSelect} />
    </MirunMiniModal>
  );
}

/** Says that this phone shows no notifications, and opens the settings that decide it. */
export function PushNotificationPermissionDialog({
  visible = false,
  onClose,
}: {
  visible?: boolean;
  onClose?: () => void;
}) {
  const [state, setState] = useState({ asked: visible, shown: visible });
  if (state.asked !== visible) setState({ asked: visible, shown: visible });
  const close = () => {
    setState({ asked: visible, shown: false });
    onClose?.();
  };
  const openSettings = () => {
    close();
    void permissions.openNotificationSettings();
  };
  return <PushNotificationDisabledDialog isVisible={state.shown} onSelect={openSettings} onClose={close} />;
}

const styles = StyleSheet.create({
  sign: { width: 64, height: 64, alignSelf: 'center' },
  heading: { marginVertical: 12, textAlign: 'center' },
  text: { ...textStyles.message, color: colors.gray_2 },
  button: { marginTop: 16 },
});
