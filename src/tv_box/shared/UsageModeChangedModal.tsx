import { NoticeDialog } from '@/ui/popups/NoticeDialog';

interface Props {
  isVisible: boolean;
  /** After an installation the mode is configured, not changed. */
  ctx?: string;
  heading?: string;
  text?: string;
  continueHandler: () => void;
}

/** Says that a usage mode was saved. Only its button leads on. */
export function UsageModeChangedModal({ isVisible, ctx, heading, text, continueHandler }: Props) {
  const done = ctx === 'intro' ? 'Configured' : 'Changed';
  return (
    <NoticeDialog
      isVisible={isVisible}
      heading={heading ?? `Usage Mode ${done} `}
      paragraphs={[text ?? `Usage Mode successfully ${done} `]}
      buttons={[{ title: 'Continue', onPress: continueHandler }]}
    />
  );
}
