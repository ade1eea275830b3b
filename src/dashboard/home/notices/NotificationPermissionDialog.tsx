import { useState } from 'react';

import { permissions } from '@/core/access/permissions';
import type { Id } from '@/core/records/common';
import { appStorage } from '@/core/storage/appStorage';
import { useAppSelector } from '@/core/store/appStore';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';

import { useStart } from '../useLoad';

const DONT_ASK = 'dont_ask_notif_permission';

interface DialogProps {
  visible: boolean;
  data: { title: string; text: string };
  cancelHandler: () => void;
}

function NotificationPermissionDialog({ visible, data, cancelHandler }: DialogProps) {
  const openSettings = () => {
    permissions.openAppSettings();
    cancelHandler();
  };
  const neverAgain = async () => {
    await appStorage.setItem(DONT_ASK, 'true');
    cancelHandler();
  };
  return (
    <NoticeDialog
      isVisible={visible}
      heading={data.title}
      paragraphs={[data.text]}
      buttons={[
        { title: 'Go to Settings', onPress: openSettings },
        { title: "Don't ask me again", kind: 'second', onPress: () => void neverAgain() },
        { title: 'Cancel', kind: 'quiet', onPress: cancelHandler },
      ]}
    />
  );
}

const forCheckIns = {
  title: 'Notification Permissions Required for Daily Check-Ins',
  text: 'To receive Daily Check-In alerts and updates on your phone, please enable notifications for the VelmoraTV app.',
};

/** Whoever answers for a resident's daily check-in should hear of it: tells them when the phone keeps that from them. */
export function CheckInPermission({ residentId }: { residentId: Id }) {
  const [visible, setVisible] = useState(false);
  const owns = useAppSelector(({ user, dailyCheckIn }) => {
    const owner = dailyCheckIn.checkIns[residentId]?.primary_admin_email;
    return Boolean(owner) && owner === user.profile?.email;
  });
  useStart(async (stillWanted) => {
    if (!owns || (await appStorage.getItem(DONT_ASK))) return;
    // Who hasn't decided yet is asked by the phone itself.
    if ((await permissions.checkNotificationPermissionV2()) === 'blocked' && stillWanted()) setVisible(true);
  }, owns);
  // First that the check-in was set up, then this.
  const isTold = useAppSelector(({ user }) => user.popupAlert !== null);
  return (
    <NotificationPermissionDialog
      visible={visible && !isTold}
      data={forCheckIns}
      cancelHandler={() => setVisible(false)}
    />
  );
}
