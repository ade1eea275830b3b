/*
 * Collects reasons and a free comment after a check-in was switched off, and sends both to the
 * server. The reasons come from the server texts, and the ones pressed are held in local state
 * until submit sends their ids. A successful answer closes the dialog and asks the parent for the
 * thanks a second later; a failed one leaves it open. Declining closes it and leaves the screen
 * behind it too.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { clientApi } from '@/core/api/clientApi';
import { tellNotSent } from '@/core/dialogs/tell';
import type { ListItem } from '@/core/records/lists';
import { useOpenRecord } from '@/core/residents/openRecord';
import { useServerTexts } from '@/core/session/serverTexts';
import { fill } from '@/core/text/fill';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { ChoiceChip } from '@/ui/widgets/ChoiceChip';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

/**
 * The parent owns the visibility: this dialog can ask to be closed but doesn't hide itself.
 */
interface Props {
  isVisible: boolean;
  onClose: () => void;
  /** A second after the answer was sent. */
  showSuccessFeedbackDialog: () => void;
}

const HEADING = 'Daily Check-Ins not working out?';

/** Asks why a daily check-in was switched off. */
export function FeedbackDialog({ isVisible, onClose, showSuccessFeedbackDialog }: Props) {
  const { goBack } = useNavigation();
  const resident = useOpenRecord();
  // While the texts are missing no chips are drawn, but a comment can still be written and
  // submitted.
  const { texts: reasons } = useServerTexts<ListItem[]>('daily_checkin_reasons');
  // Chosen reasons as id to name. A reason that isn't chosen has no key at all, which both the
  // chips and the submit button depend on.
  const [chosen, setChosen] = useState<Record<string, string>>({});
  const [comments, setComments] = useState('');
  const [sending, setSending] = useState(false);

  // Takes the id out of the previous state and puts it back only if it wasn't there. With { a:
  // 'Too early' }, pressing a gives {}, and pressing b gives both. Working from the previous state
  // keeps quick presses in a row from overwriting one another.
  const toggle = ({ id, name }: ListItem) =>
    setChosen(({ [id]: before, ...others }) => (before === undefined ? { ...others, [id]: name } : others));
  const submit = async () => {
    setSending(true);
    const answer = await clientApi.dailyCheckInFeedback({
      residentId: resident?.id ?? '',
      reasons: Object.keys(chosen),
      comments,
    });
    // Reset before the answer is looked at, so that after a failure the buttons work again, with
    // the chosen reasons and the comment still in place.
    setSending(false);
    if (!answer.ok) {
      return tellNotSent(answer, 'Your feedback was not sent. Please check your internet connection and try again.');
    }
    // The order matters: in DailyCheckInListScreen onClose sets the feedback state to undefined
    // and the delayed callback sets it to 'thank'. Closing last would wipe out the thanks.
    onClose();
    setTimeout(showSuccessFeedbackDialog, 1000);
  };

  return (
    <MirunModal isVisible={isVisible} accessibilityLabel={HEADING}>
      <ScrollView contentContainerStyle={styles.content}>
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {HEADING}
        </MirunText>
        <MirunText style={textStyles.message}>
          Let us know why. Please select <MirunText type="semibold">all reasons that apply.</MirunText>
        </MirunText>
        <View style={styles.chips}>
          {reasons?.map((reason) => (
            <ChoiceChip
              key={reason.id}
              role="checkbox"
              text={fill(reason.name, { RESIDENT_NAME: resident?.name })}
              chosen={chosen[reason.id] !== undefined}
              onPress={() => toggle(reason)}
            />
          ))}
        </View>
        <MirunText style={textStyles.message}>
          We&apos;d love any additional details. Your feedback helps us improve VelmoraTV.
        </MirunText>
        <MirunTextbox
          value={comments}
          onChangeText={setComments}
          placeholder="Your comments..."
          multiline
          numberOfLines={5}
          maxWidth="100%"
          containerStyle={styles.comments}
        />
      </ScrollView>
      <View style={styles.buttons}>
        <MirunButton
          title="Submit feedback"
          disabled={comments === '' && Object.keys(chosen).length === 0}
          loading={sending}
          onPress={() => void submit()}
        />
        <MirunButton
          title="Don't leave feedback"
          kind="quiet"
          disabled={sending}
          onPress={() => {
            // Unlike submitting, declining leaves at once, as no thanks dialog follows that would
            // go back later.
            onClose();
            goBack();
          }}
        />
      </View>
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  comments: { marginHorizontal: 0, marginVertical: 0, maxWidth: undefined },
  buttons: { gap: 8, marginTop: 24 },
});
