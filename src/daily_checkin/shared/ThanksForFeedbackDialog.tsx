/*
 * Shows a notice with the heading and paragraphs it is given, one button to go on, and a link to
 * support below. It holds no state: the caller decides when it is visible and what the button
 * does.
 */
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { textStyles } from '@/ui/theme/textStyles';
import { openSupport } from '@/ui/tv/ContactSupport';
import { MirunText } from '@/ui/widgets/MirunText';

export interface ThanksTexts {
  title?: string;
  texts?: string[];
  button_text?: string;
}

type Props = { isVisible: boolean; content: ThanksTexts | undefined; continueHandler: () => void };

/**
 * While content is undefined the dialog can still be shown, just without heading and paragraphs.
 * The button keeps a title in any case, as a missing or blank one becomes "Continue".
 */
export const ThanksForFeedbackDialog = ({ isVisible, content, continueHandler }: Props) => (
  <NoticeDialog
    isVisible={isVisible}
    picture="check_box_circle"
    heading={content?.title}
    paragraphs={content?.texts}
    buttons={[{ title: content?.button_text || 'Continue', onPress: continueHandler }]}
  >
    <MirunText style={textStyles.message}>
      Having issues? Don’t forget, you can always{' '}
      <MirunText role="link" style={textStyles.link} onPress={openSupport}>
        Contact Support
      </MirunText>
    </MirunText>
  </NoticeDialog>
);
