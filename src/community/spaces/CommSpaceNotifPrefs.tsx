import { useNavigation, useNavigationState } from '@react-navigation/native';

import { toggled } from '@/core/forms/lists';
import type { Room } from '@/core/records/rooms';
import { routeNames } from '@/core/routes/routeNames';
import { AppForm } from '@/ui/forms/AppForm';
import { SaveTyped } from '@/ui/forms/SaveTyped';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';

import { useOpenRoom } from '../room/useOpenRoom';
import { saveSpace } from './saveSpace';
import { type SpacePreference, spacePreferences } from './space.logic';
import { useSpacePreferences } from './useSpacePreferences';

/** What a community space tells of itself. The form beneath saves each choice. */
export function CommSpaceNotifPrefs() {
  const { goBack } = useNavigation();
  const { room } = useOpenRoom();
  const { chosen, picked, choose } = useSpacePreferences(room);
  const hasForm = useNavigationState(({ routes }) => routes.some(({ name }) => name === routeNames.EDIT_ROOM_INDEX));
  return (
    <Screen dark headerTitle="Notification Preferences">
      <MultiListScreenV2
        items={spacePreferences}
        selectedItems={chosen.map((id) => ({ id }))}
        OnFilterSelect={(id) => choose(toggled(chosen, id as SpacePreference))}
        topLineSeperator
        bottomLineSeperator
        onSubmit={goBack}
      />
      {room && !hasForm ? <SavedAlone room={room} picked={picked} /> : null}
    </Screen>
  );
}

/** For who came here by a link. */
const SavedAlone = ({ room: { id }, picked }: { room: Room; picked?: readonly SpacePreference[] }) => (
  <AppForm initialValues={{}} onSubmit={() => undefined}>
    <SaveTyped
      save={() => saveSpace(id, { notification_preferences: picked?.join() })}
      chosen={JSON.stringify(picked)}
    />
  </AppForm>
);
