import { useNavigation, useNavigationState } from '@react-navigation/native';
import { useState } from 'react';

import { toggled } from '@/core/forms/lists';
import type { Room } from '@/core/records/rooms';
import { routeNames } from '@/core/routes/routeNames';
import { AppForm } from '@/ui/forms/AppForm';
import { SaveTyped } from '@/ui/forms/SaveTyped';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';

import { useOpenRoom } from '../room/useOpenRoom';
import { editsOfSpace, saveSpace } from './saveSpace';
import { formOf, savedSpace, type SpaceForm, type SpacePreference, spacePreferences } from './space.logic';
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
      {room && !hasForm ? <SavedAlone room={room} chosen={chosen} picked={picked} /> : null}
    </Screen>
  );
}

interface Props {
  room: Room;
  chosen: readonly SpacePreference[];
  picked?: readonly SpacePreference[];
}

/** For who came here by a link. */
function SavedAlone({ room, chosen, picked }: Props) {
  const [start] = useState(() => formOf(room));
  const [edits] = useState(() => editsOfSpace(room));
  return (
    <AppForm initialValues={start} onSubmit={() => undefined}>
      <SaveTyped<SpaceForm>
        save={(typed) => saveSpace(room.id, edits, savedSpace(typed, chosen))}
        chosen={JSON.stringify(picked)}
      />
    </AppForm>
  );
}
