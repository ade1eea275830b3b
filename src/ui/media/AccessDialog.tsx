import { permissions } from '@/core/access/permissions';

import { NoticeDialog } from '../popups/NoticeDialog';

type Props = {
  isVisible: boolean;
  heading: string;
  paragraphs: string[];
  onSettings: () => void;
  onCancel: () => void;
};

/** Sends the user to the phone's settings, where the app gets back what it was refused. */
export const AccessDialog = ({ onSettings, onCancel, ...texts }: Props) => (
  <NoticeDialog
    {...texts}
    onClose={onCancel}
    buttons={[
      {
        title: 'Go to Settings',
        onPress() {
          permissions.openAppSettings();
          onSettings();
        },
      },
      { title: 'Cancel', kind: 'quiet', onPress: onCancel },
    ]}
  />
);
