/*
 * Holds two tabs for a room, its switches and its notifications, and guards them against losing
 * unsaved changes. The shown tab reports through `setDirty` whether it has any; leaving the screen
 * or changing tabs then asks first. The notifications tab also reports whether any notification is
 * wanted, which decides on the warning mark.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { askToExit } from '@/core/dialogs/ask';
import { useUnsaved } from '@/core/routes/unsaved';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { Tabs } from '@/ui/widgets/Tabs';

import { useFeedRoom } from '../useFeedRoom';
import { useVision } from '../useVision';
import { EventSettings } from './EventSettings';
import { RoomSwitches } from './RoomSwitches';

/** What happens at the events of a room. */
export function ActivityFeedWellnessEventEditScreen() {
  const { facility_sub_room_id, activeTab } = useRouteParams('ACTIVITY_FEED_WELLNESS_EVENT_EDIT_SCREEN');
  const room = useFeedRoom(facility_sub_room_id);
  const vision = useVision(room);
  const { goBack } = useNavigation();
  // The route's tab only sets the start; later changes of the param don't move it.
  const [tab, setTab] = useState<'settings' | 'notifications'>(activeTab ?? 'settings');
  const [dirty, setDirty] = useState(false);
  useUnsaved(dirty);
  const pushIsOff = useAppSelector(({ user }) => !user.pushNotificationEnabled);
  /** Supposed, until the tab of notifications has said so. */
  const [notifies, setNotifies] = useState(true);
  // As `notifies` starts out true, the mark can appear on the notifications tab before that tab
  // has been opened.
  const alert = pushIsOff && notifies;

  // Without changes the question is skipped and the screen goes back directly; otherwise it goes
  // back only if the user confirms.
  const leave = async () => {
    if (!dirty || (await askToExit('actFeedSettDiscard', "Don't Exit"))) goBack();
  };
  // Pressing the current tab does nothing, so it never asks. Moving to the other one unmounts the
  // shown tab, and its local state goes with it.
  const change = async (next: typeof tab) => {
    if (next !== tab && (!dirty || (await askToExit('actFeedSettSwTabDiscard', "Don't Exit")))) setTab(next);
  };
  const warning = alert ? (
    <MirunImage
      source={appImages.error_warning_line}
      style={{ width: 20, height: 20 }}
      accessibilityLabel="This phone shows no notifications"
    />
  ) : null;

  return (
    <Screen
      headerTitle={`${room.name} Activity Feed Settings`}
      onGoBack={() => void leave()}
      renderFixedComponent={() => (
        <Tabs
          active={tab}
          onPress={(next) => void change(next)}
          tabs={[
            { id: 'settings', name: 'Settings' },
            { id: 'notifications', name: 'Notifications', mark: warning },
          ]}
        />
      )}
    >
      <PageColumn>
        {tab === 'settings' ? (
          <RoomSwitches room={room} vision={vision} setDirty={setDirty} />
        ) : (
          <EventSettings
            kind="notifications"
            room={room}
            vision={vision}
            setDirty={setDirty}
            setNotifies={setNotifies}
            stay
          />
        )}
      </PageColumn>
    </Screen>
  );
}
