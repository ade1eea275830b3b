/*
 * Draws a warning icon while the store says that push notifications are disabled, and nothing
 * otherwise. Pressing it opens the permission dialog, whose visibility is local state. The
 * component subscribes to the store, so the icon comes and goes without a reload.
 */
import { useState } from 'react';

import { useAppSelector } from '@/core/store/appStore';
import { PushNotificationPermissionDialog } from '@/ui/popups/PushNotificationDialogs';
import { appImages } from '@/ui/theme/appImages';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunPressable, PressRoom } from '@/ui/widgets/pressables';

const size = { width: 24, height: 24 };

/** Stands beside notifications while this phone shows none, and leads to its settings. */
export function PushOffMark() {
  const pushIsOff = useAppSelector(({ user }) => !user.pushNotificationEnabled);
  const [explaining, setExplaining] = useState(false);
  // Must stay below the hooks, which have to run in the same order on each render.
  if (!pushIsOff) return null;
  return (
    <>
      <MirunPressable
        onPress={() => setExplaining(true)}
        accessibilityLabel="Notifications are turned off"
        style={size}
      >
        <PressRoom width={size.width} />
        <MirunImage source={appImages.error_warning_line} style={size} />
      </MirunPressable>
      <PushNotificationPermissionDialog visible={explaining} onClose={() => setExplaining(false)} />
    </>
  );
}
