/*
 * Gives a screen its back handler and the matching confirmation dialog; the screen must render the
 * dialog, or a press on back with unsaved changes shows nothing.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { openResident } from '@/core/residents/openResident';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';

/** The way back from a choice: asks first when something else is chosen than what is saved. */
export function useLeave(changed: boolean) {
  const [asking, setAsking] = useState(false);
  const { isFocused } = useNavigation();
  const leave = () => {
    setAsking(false);
    // The dialog is closed first, and going back happens only while this screen has the focus, so
    // a late press can't take away another screen.
    if (isFocused()) openResident.backNavigation();
  };
  const stay = () => setAsking(false);
  return {
    onGoBack: () => (changed ? setAsking(true) : leave()),
    dialog: (
      <NoticeDialog
        isVisible={asking}
        heading="Exit without saving?"
        paragraphs={['The changes you’ve made will be lost.']}
        buttons={[
          { title: 'Exit', onPress: leave },
          { title: 'Don’t Exit', kind: 'quiet', onPress: stay },
        ]}
        onClose={stay}
        closeIcon
      />
    ),
  };
}
