/*
 * Shows a modal whose body comes from the server, mixing plain paragraphs with rows of sample
 * reminder cards. Two text lookups feed it: one gives the list of paragraphs, the other the
 * wording of the cards, and the middle stays empty until both have arrived. Each paragraph is then
 * either printed as it is or, if it begins with the preview marker, replaced by cards.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { useOpenRecord } from '@/core/residents/openRecord';
import { useServerTexts } from '@/core/session/serverTexts';
import { fill } from '@/core/text/fill';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { BoxReminderDialog } from '@/ui/tv/BoxReminderDialog';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

interface Props {
  isVisible: boolean;
  /** "Setup", and a tap beside the dialog. */
  onClose: () => void;
  /** The close icon, if it does something else. */
  onHide?: () => void;
}

const HEADING = 'Get notified when your loved one uses the TV every day.';
/**
 * A paragraph starting with this marker isn't shown as text. What follows it is only counted, not
 * read: "IMG:a;b" gives two cards with the same content.
 */
const PREVIEWS = 'IMG:';

/** Explains the daily check-in, with the card as the TV will show it. */
export function DailyCheckInInfoDialog({ isVisible, onClose, onHide = onClose }: Props) {
  const phone = useSizeClass() === 'xs';
  const name = useOpenRecord()?.resident_name ?? '';
  const { texts: paragraphs } = useServerTexts<string[]>('whats_daily_checkin', isVisible);
  const { texts: info } = useServerTexts<{ title?: string; message?: string; button?: string }>(
    'daily_checkin_info',
    isVisible,
  );
  // The backdrop and the button call onClose, the frame's own closing and the icon call onHide. A
  // caller that passes no onHide gets onClose for all of them, as the parameter falls back to it.
  return (
    <MirunModal
      isVisible={isVisible}
      onBackdropPress={onClose}
      onClose={onHide}
      accessibilityLabel={HEADING}
      containerStyle={{ width: phone ? 343 : 800 }}
    >
      <View style={styles.top}>
        <MirunText role="heading" style={[textStyles.dialogHeading, styles.heading]}>
          {HEADING}
        </MirunText>
        <CloseIcon onPress={onHide} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {info &&
          paragraphs?.map((text, index) =>
            text.startsWith(PREVIEWS) ? (
              <View key={index} style={[styles.previews, phone ? styles.column : null]}>
                {text
                  .slice(PREVIEWS.length)
                  .split(';')
                  .map((_, preview) => (
                    <View key={preview} style={styles.preview}>
                      <BoxReminderDialog
                        type="dailyCheckin"
                        heading={fill(info.title, { RESIDENT_NAME: name })}
                        description={info.message}
                        dismissText={info.button}
                      />
                    </View>
                  ))}
              </View>
            ) : (
              <MirunText key={index} style={textStyles.message}>
                {text}
              </MirunText>
            ),
          )}
      </ScrollView>
      <MirunButton title="Setup" onPress={onClose} style={styles.button} />
    </MirunModal>
  );
}

/**
 * Two cards of 275 fit side by side in the dialog of 800; a third wraps, as 3 × 275 plus two gaps
 * of 12 makes 849.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  heading: { flex: 1 },
  content: { gap: 16, paddingVertical: 16 },
  previews: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', gap: 12 },
  column: { flexDirection: 'column', alignItems: 'center' },
  preview: { width: 275, maxWidth: '100%' },
  button: { marginTop: 8 },
});
