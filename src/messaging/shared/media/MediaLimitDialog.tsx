import { NoticeDialog } from '@/ui/popups/NoticeDialog';

import { limits, type MediaType } from './media.logic';

interface Props {
  visible: boolean;
  type: MediaType;
  continueHandler: () => void;
  cancelHandler: () => void;
}

/** Says that only the first of what was picked can go out. */
export const MediaLimitDialog = ({ visible, type, continueHandler, cancelHandler }: Props) => (
  <NoticeDialog
    isVisible={visible}
    heading={`Only ${limits[type]} ${type} may be uploaded at a time.`}
    paragraphs={[`The first ${limits[type]} ${type} you selected will be added.`]}
    buttons={[
      { title: 'Continue', onPress: continueHandler },
      { title: 'Cancel', kind: 'quiet', onPress: cancelHandler },
    ]}
  />
);
