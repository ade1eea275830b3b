import { AccessDialog } from './AccessDialog';

type Props = {
  visible?: boolean;
  variant?: 'gallery' | 'camera' | '';
  openSettingsHandler: () => void;
  cancelHandler: () => void;
};

export const PhotosPermissionDialog = ({ visible = false, variant, openSettingsHandler, cancelHandler }: Props) => (
  <AccessDialog
    isVisible={visible}
    heading="Permission Required"
    paragraphs={[
      `Please allow VelmoraTV to access your ${variant === 'gallery' ? 'photos and camera' : 'camera'} in Settings.`,
    ]}
    onSettings={openSettingsHandler}
    onCancel={cancelHandler}
  />
);
