/*
 * Shows a card that explains why notifications won't appear, with a button to the permission
 * dialog. The words come from the server and the device's name from `getBrowserInfo`; `fill` puts
 * the name into both paragraphs. The card doesn't check the push setting itself, so whoever
 * renders it decides when it is due.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { getBrowserInfo } from '@/core/logging/deviceInfo';
import { useServerTexts } from '@/core/session/serverTexts';
import { fill } from '@/core/text/fill';
import { PushNotificationPermissionDialog } from '@/ui/popups/PushNotificationDialogs';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

/**
 * Any of these may be missing, at least until the texts arrive; without `btn_txt` there is no
 * button, and so no way to the dialog from here.
 */
interface Texts {
  heading?: string;
  sub_desc?: string;
  sub_desc1?: string;
  btn_txt?: string;
}

/** Notifications were chosen that this phone won't show. */
export function PushWarning() {
  const { texts = {} } = useServerTexts<Texts>('push_notification_disabled_text');
  const [device, setDevice] = useState('');
  const [open, setOpen] = useState(false);
  useEffect(() => {
    void getBrowserInfo().then(({ name }) => setDevice(name));
  }, []);
  return (
    <Card style={styles.box} role="alert">
      <MirunText style={textStyles.card}>{texts.heading}</MirunText>
      {[texts.sub_desc, texts.sub_desc1].map((text, index) => (
        <MirunTextV2 key={index} style={textStyles.body}>
          {fill(text, { DEVICE_NAME: device })}
        </MirunTextV2>
      ))}
      {texts.btn_txt ? <MirunButton kind="second" title={texts.btn_txt} onPress={() => setOpen(true)} /> : null}
      <PushNotificationPermissionDialog visible={open} onClose={() => setOpen(false)} />
    </Card>
  );
}

const styles = StyleSheet.create({ box: { gap: 12, borderWidth: 2, borderColor: colors.remote_3 } });
