import { ScrollView, StyleSheet, View } from 'react-native';

import { fill } from '@/core/text/fill';

import { MirunModal } from '../frames/MirunModal';
import { MirunTextV2 } from '../text/MirunTextV2';
import { useOpenResidentName } from '../text/useOpenResidentName';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { CloseIcon } from '../widgets/CloseIcon';
import { MirunButton } from '../widgets/MirunButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';

/** The server's help on the microphone. */
export type MicHelp = { heading?: string; content?: { text: string; text_bold?: string[] }[]; slide_text?: string };

type Props = {
  isVisible?: boolean;
  usageModeInfo?: MicHelp | null;
  /** Whom the help is about; without it the open resident. */
  residentName?: string;
  /** The close icon, and buttons without an own action. */
  onPress: () => void;
  button_1_text?: string;
  button_1_press?: () => void;
  button_2_text?: string;
  button_2_press?: () => void;
  closeModal?: boolean;
};

/** Shows how to open the cover of the TV box's microphone. */
export function HowToTurnOnMicDialog(props: Props) {
  const { isVisible, onPress, closeModal = false } = props;
  const help = props.usageModeInfo ?? {};
  const openName = useOpenResidentName();
  const name = props.residentName ?? openName;
  const named = (text: string) => fill(text, { RESIDENT_NAME: name });
  return (
    <MirunModal
      isVisible={isVisible}
      onClose={closeModal ? onPress : undefined}
      containerStyle={styles.panel}
      accessibilityLabel={help.heading}
    >
      <View style={styles.top}>
        <MirunText role="heading" style={[textStyles.dialogHeading, styles.fill]}>
          {help.heading}
        </MirunText>
        {closeModal ? <CloseIcon testID="mic_on_modal_close" onPress={onPress} /> : null}
      </View>
      <ScrollView contentContainerStyle={styles.text}>
        {help.content?.map(({ text, text_bold: bold = [] }, index) => (
          <MirunTextV2 key={index} style={textStyles.message} toBold={bold.map(named)}>
            {named(text)}
          </MirunTextV2>
        ))}
        <MirunImage source={appImages.flap_90degrees} style={styles.flap} />
        <View style={styles.slide}>
          <MirunText type="semibold" style={styles.slideText}>
            {help.slide_text}
          </MirunText>
          <MirunImage source={appImages.right_arrow_9} style={styles.arrow} />
        </View>
      </ScrollView>
      <View style={styles.buttons}>
        {props.button_1_text ? (
          <MirunButton title={props.button_1_text} onPress={props.button_1_press ?? onPress} />
        ) : null}
        {props.button_2_text ? (
          <MirunButton title={props.button_2_text} kind="danger" onPress={props.button_2_press ?? onPress} />
        ) : null}
      </View>
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 11 },
  top: { flexDirection: 'row', alignItems: 'flex-start' },
  fill: { flex: 1 },
  text: { gap: 8 },
  flap: { width: 300, maxWidth: '100%', height: 92, alignSelf: 'center' },
  slide: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  slideText: { flexShrink: 1, fontSize: 20, lineHeight: 28, color: colors.remote_4 },
  arrow: { width: 44, height: 15 },
  buttons: { gap: 8 },
});
