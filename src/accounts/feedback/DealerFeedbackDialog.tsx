/*
 * Shows a modal with five stars and the server's wording for one dealer, looked up by `dealer` in
 * the `special_feedback` texts. The review button opens the dealer's link and then closes the
 * dialog, while "Maybe later" only closes it. Visibility belongs to the parent: both buttons just
 * call `closeHandler`.
 */
import { StyleSheet } from 'react-native';

import { useServerTexts } from '@/core/session/serverTexts';
import { outside } from '@/platform/outside';
import { Stars } from '@/ui/fields/Stars';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

interface DealerReviewTexts {
  titles?: string[];
  texts?: string[];
  button_text?: string;
  button_link?: string;
}

type Props = { isVisible: boolean; dealer: string; closeHandler: () => void };

/** Asks a delighted user to review the dealer of their TV box. */
export function DealerFeedbackDialog({ isVisible, dealer, closeHandler }: Props) {
  const { texts: reviews } = useServerTexts<Record<string, DealerReviewTexts>>('special_feedback');
  // Undefined while the texts have not arrived or when the dealer has no entry; the dialog then
  // holds just the stars and "Maybe later".
  const texts = reviews?.[dealer];
  const review = () => {
    // The button depends on `button_text` alone, so a dealer with a text but no link still gets a
    // button, and pressing it simply closes the dialog.
    if (texts?.button_link) void outside.openUrl(texts.button_link);
    closeHandler();
  };
  return (
    <MirunModal isVisible={isVisible} containerStyle={styles.box} accessibilityLabel={texts?.titles?.[0]}>
      <Stars rating={5} />
      {texts?.titles?.map((title) => (
        <MirunText key={title} style={[textStyles.dialogHeading, styles.centred]} role="heading">
          {title}
        </MirunText>
      ))}
      {texts?.texts?.map((text) => (
        <MirunText key={text} style={textStyles.message}>
          {text}
        </MirunText>
      ))}
      {texts?.button_text ? <MirunButton title={texts.button_text} onPress={review} /> : null}
      <MirunButton title="Maybe later" kind="quiet" onPress={closeHandler} />
    </MirunModal>
  );
}

const styles = StyleSheet.create({ box: { gap: 12 }, centred: { textAlign: 'center' } });
