import { StyleSheet, View } from 'react-native';

import { outside } from '@/platform/outside';

import { MirunModal } from '../frames/MirunModal';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunText } from '../widgets/MirunText';

type Props = {
  visible?: boolean;
  /** Texts of the app server. */
  data?: { title?: string; text?: string; link?: string };
  type?: 'photo' | 'video';
  /** What is allowed already. */
  settingsVal?: { cameraSett?: boolean; micSett?: boolean };
  cancelHandler: () => void;
  callAnywayHandler?: () => void;
};

/** Tells how to allow the camera and the microphone. */
export function OpenWebSettingsDialog({
  visible,
  data,
  type,
  settingsVal = {},
  cancelHandler,
  callAnywayHandler,
}: Props) {
  const { cameraSett, micSett } = settingsVal;
  const withoutVideo = type !== 'photo' && !cameraSett && micSett;
  return (
    <MirunModal isVisible={visible} accessibilityLabel={data?.title}>
      <MirunText role="heading" style={[textStyles.dialogHeading, styles.centred]}>
        {data?.title}
      </MirunText>
      <MirunText style={[textStyles.message, styles.text]}>{data?.text}</MirunText>
      {data?.link ? (
        <MirunText
          role="link"
          style={[textStyles.message, styles.link]}
          onPress={() => void outside.openUrl(data.link ?? '')}
        >
          {data.link}
        </MirunText>
      ) : null}
      <View style={styles.buttons}>
        {withoutVideo ? (
          <>
            <MirunButton
              title="Call without video"
              kind="quiet"
              testID="callWithoutVideoBtn"
              onPress={callAnywayHandler}
            />
            <MirunButton title="Cancel" kind="quiet" testID="cancelBtn" onPress={cancelHandler} />
          </>
        ) : type === 'photo' || !micSett ? (
          <MirunButton title="Continue" onPress={cancelHandler} />
        ) : null}
      </View>
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  text: { marginTop: 8 },
  link: { marginTop: 8, color: colors.babyblue },
  buttons: { marginTop: 24, gap: 8 },
});
