import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { videoCallActions } from '@/core/store/videoCall';
import { MirunCheckbox } from '@/ui/fields/MirunCheckbox';
import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

interface Props {
  roomName: string;
  name: string;
  /** There is no camera to turn on. */
  cameraDisconnected: boolean;
  callHandler: () => void;
  closeHandler: () => void;
}

/** Confirms a call that connects without the resident's answer. */
export function CallWithAutoConnectDialog({ roomName, name, cameraDisconnected, callHandler, closeHandler }: Props) {
  const dispatch = useAppDispatch();
  const { connectImmediately, turnOnWebcam } = useAppSelector(({ videoCall }) => videoCall);
  const permission = `without ${name}'s explicit permission.`;
  const connect = (value: boolean) => () => dispatch(videoCallActions.setConnectImmediately(value));
  const toggleWebcam = () => dispatch(videoCallActions.setTurnOnWebcam(!turnOnWebcam));
  const ways = [
    { title: 'Connect after 15 seconds', text: 'Your call will ring for 15 seconds before connecting.', value: false },
    { title: 'Connect immediately', value: true },
  ];
  return (
    <NoticeDialog
      isVisible
      heading="Call with AutoConnect?"
      buttons={[
        { title: 'Call with AutoConnect', onPress: callHandler },
        { title: 'Cancel', kind: 'quiet', onPress: closeHandler },
      ]}
      onClose={closeHandler}
    >
      <MirunTextV2
        style={textStyles.message}
        toBold={[permission]}
      >{`Your call will automatically connect to the TV in the ${roomName} ${permission}`}</MirunTextV2>
      <View style={styles.part} role="radiogroup">
        {ways.map(({ title, text, value }) => (
          <MirunPressable key={title} style={styles.row} accessible={false} tabIndex={-1} onPress={connect(value)}>
            <MirunRadioButton
              selected={connectImmediately === value}
              accessibilityLabel={title}
              onPress={connect(value)}
            />
            <Words title={title} text={text} />
          </MirunPressable>
        ))}
      </View>
      {cameraDisconnected ? null : (
        <MirunPressable style={[styles.part, styles.row]} accessible={false} tabIndex={-1} onPress={toggleWebcam}>
          <MirunCheckbox
            value={turnOnWebcam}
            style={styles.box}
            accessibilityLabel="Turn on TV webcam"
            onValueChange={toggleWebcam}
          />
          <Words
            title="Turn on TV webcam"
            text="Check this box if you want the TV webcam to turn on automatically when you call."
          />
        </MirunPressable>
      )}
    </NoticeDialog>
  );
}

const Words = ({ title, text }: { title: string; text?: string }) => (
  <View style={styles.words}>
    <MirunText style={textStyles.strong}>{title}</MirunText>
    {text ? <MirunText style={textStyles.small}>{text}</MirunText> : null}
  </View>
);

const styles = StyleSheet.create({
  part: { borderTopWidth: 1, borderColor: colors.light_ochre_7, paddingTop: 8 },
  row: { flexDirection: 'row', gap: 16, paddingVertical: 8, minHeight: 44 },
  words: { flex: 1 },
  box: { alignSelf: 'center' },
});
