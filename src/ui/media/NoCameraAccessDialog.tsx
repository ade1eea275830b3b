import { AccessDialog } from './AccessDialog';

type Props = { isVisible: boolean; type: 'photos' | 'videos'; cancelHandler: () => void };

/** For a camera that the phone no longer asks about. */
export const NoCameraAccessDialog = ({ isVisible, type, cancelHandler }: Props) => (
  <AccessDialog
    isVisible={isVisible}
    heading="No Camera Access"
    paragraphs={[
      `To take a ${type === 'photos' ? 'photo' : 'video'}, you need to first grant VelmoraTV access to your phone's camera.`,
      "Go to Settings to update VelmoraTV's camera access.",
    ]}
    onSettings={cancelHandler}
    onCancel={cancelHandler}
  />
);
