import { useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { textStyles } from '@/ui/theme/textStyles';

/** Tells once, wherever one is, that photos didn't arrive. */
export function MediaFailedDialog() {
  const [failed, setFailed] = useState(0);
  useBus({ 'chat/photoUploadFailed': (count) => setFailed((before) => before + count) });
  return (
    <NoticeDialog
      isVisible={failed > 0}
      picture="error_warning_line"
      heading="Some of your photos failed to send."
      paragraphs={[`${failed} photos failed to send. Common reasons for this are:`]}
      buttons={[{ title: 'Continue', onPress: () => setFailed(0) }]}
    >
      <MirunBulletText
        text="• Photos were below 150X150 resolution.• Photo size above 16 MB."
        style={textStyles.message}
      />
    </NoticeDialog>
  );
}
