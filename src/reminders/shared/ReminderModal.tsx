import { ScrollView, StyleSheet, View } from 'react-native';

import { MirunModal } from '@/ui/frames/MirunModal';
import type { OverlayLayer } from '@/ui/overlays/Overlay';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { textStyles } from '@/ui/theme/textStyles';
import { BoxReminderDialog } from '@/ui/tv/BoxReminderDialog';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

const examples = [
  {
    caption: 'Set a reminder to take meds.',
    heading: 'Take your meds!',
    description: '1 red pill and 2 white pills before bed.',
  },
  {
    caption: 'Set a reminder when the game comes on.',
    heading: 'Basketball Game 1',
    description: 'Do you want to watch the game?',
    withAction: true,
  },
];
const abilities = [
  'Notify you when your loved one acknowledges the reminder.',
  'Turn on your loved one’s TV and play a chime so they see your reminder.',
  'Automatically tune your loved one’s TV to a channel.',
];

interface Props {
  whatIsReminderModal: boolean;
  onClose: () => void;
  layer?: OverlayLayer;
}

export const ReminderModal = ({ whatIsReminderModal, onClose, layer }: Props) => (
  <MirunModal
    isVisible={whatIsReminderModal}
    layer={layer}
    onBackdropPress={onClose}
    accessibilityLabel="What is a reminder?"
  >
    <ScrollView contentContainerStyle={styles.content}>
      <MirunText role="heading" style={[textStyles.dialogHeading, styles.heading]}>
        What is a reminder?
      </MirunText>
      <MirunText style={textStyles.body}>
        Reminders are a way to notify your loved one of an upcoming task or event from their TV.
      </MirunText>
      <MirunText style={textStyles.strong}>For example:</MirunText>
      {examples.map(({ caption, ...card }) => (
        <View key={caption} style={styles.example}>
          <MirunText style={textStyles.body}>{caption}</MirunText>
          <BoxReminderDialog {...card} showTime withBgImg />
        </View>
      ))}
      <MirunText style={textStyles.strong}>Reminders can be configured to:</MirunText>
      {abilities.map((text) => (
        <MirunBulletText key={text} text={`• ${text}`} splitter="•" style={textStyles.body} />
      ))}
      <MirunButton title="OK" style={styles.button} onPress={onClose} />
    </ScrollView>
    <View style={styles.close}>
      <CloseIcon onPress={onClose} />
    </View>
  </MirunModal>
);

const styles = StyleSheet.create({
  content: { gap: 12 },
  heading: { paddingRight: 32 },
  example: { gap: 8 },
  button: { marginTop: 12 },
  close: { position: 'absolute', top: 12, right: 12 },
});
