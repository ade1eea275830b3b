/*
 * Builds a notice from texts that the server supplies and fills in the names of the people
 * concerned. The caller decides what the two buttons do; the texts decide which of them appear.
 */
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';

export interface DialogTexts {
  heading?: string;
  /**
   * The text serves as the React key too, so no two entries of one dialog may be the same.
   */
  texts?: { text: string; boldText?: string; linkText?: string; linkURL?: string }[];
  ok_button?: string;
  cancel_button?: string;
}

interface Props {
  isVisible: boolean;
  texts?: DialogTexts;
  residentName: string;
  /**
   * Put into the bold part as well as the text, so that the bold part is still found there. Both
   * names are inserted by functions, which keeps a "$&" in a name as it is.
   */
  relativeName: string;
  onOk: () => void;
  onClose: () => void;
}

/** Says why there is no picture, and what helps. */
export function VantixInUseDialog({ isVisible, texts, residentName, relativeName, onOk, onClose }: Props) {
  // A button without a title is left out; if both are, the close icon takes their place.
  const buttons = [
    ...(texts?.ok_button ? [{ title: texts.ok_button, onPress: onOk }] : []),
    ...(texts?.cancel_button ? [{ title: texts.cancel_button, kind: 'quiet' as const, onPress: onClose }] : []),
  ];
  return (
    <NoticeDialog
      isVisible={isVisible}
      heading={texts?.heading}
      buttons={buttons}
      closeIcon={buttons.length === 0}
      onClose={onClose}
    >
      {texts?.texts?.map(({ text, boldText, linkText, linkURL }) => (
        <MirunTextV2
          key={text}
          style={textStyles.message}
          toBold={boldText ? [boldText.replace('#{CONTACT_NAME}', () => relativeName)] : []}
          linkText={linkText}
          linkURL={linkURL}
        >
          {text.replace('${RESIDENT_NAME}', () => residentName).replaceAll('#{CONTACT_NAME}', () => relativeName)}
        </MirunTextV2>
      ))}
    </NoticeDialog>
  );
}
