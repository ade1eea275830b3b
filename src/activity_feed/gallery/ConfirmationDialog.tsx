import { useState } from 'react';
import { View } from 'react-native';

import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

interface Props {
  visible: boolean;
  heading: string;
  body: readonly string[];
  boldText?: readonly string[];
  /** What has to be typed, letter for letter. */
  verifiedTxt: string;
  submitBtnTxt?: string;
  cancelBtnTxt?: string;
  confirmationHandler: () => void;
  onClose: () => void;
}

/** For what can't be undone: the user types a word first. */
export function ConfirmationDialog({
  visible,
  heading,
  body,
  boldText,
  verifiedTxt,
  submitBtnTxt = 'Submit',
  cancelBtnTxt = 'Cancel',
  confirmationHandler,
  onClose,
}: Props) {
  const [typed, setTyped] = useState('');
  const phone = useSizeClass() === 'xs';
  const cancel = () => {
    setTyped('');
    onClose();
  };
  return (
    <NoticeDialog
      isVisible={visible}
      heading={heading}
      buttons={[
        { title: submitBtnTxt, kind: 'danger', disabled: typed !== verifiedTxt, onPress: confirmationHandler },
        { title: cancelBtnTxt, kind: 'quiet', onPress: cancel },
      ]}
    >
      {body.map((line) => (
        <MirunTextV2 key={line} style={textStyles.message} toBold={boldText}>
          {line}
        </MirunTextV2>
      ))}
      <View>
        <MirunTextbox
          // A phone's keyboard would hide the warning.
          autoFocus={!phone}
          value={typed}
          onChangeText={setTyped}
          autoCapitalize="none"
          autoCorrect={false}
          accessibilityLabel={`Type ${verifiedTxt}`}
        />
      </View>
    </NoticeDialog>
  );
}
