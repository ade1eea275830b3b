import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { ask } from '@/core/dialogs/ask';
import type { Room } from '@/core/records/rooms';
import { navigateTo } from '@/core/routes/navigateTo';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { apmtSelector } from '@/core/store/room';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { SaveTyped } from '@/ui/forms/SaveTyped';
import { schemaErrors } from '@/ui/forms/schemaErrors';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { dangerous } from '@/ui/popups/dangerous';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { RoomMissing } from '../room/RoomMissing';
import { useDeleteRoom } from '../room/useDeleteRoom';
import { useOpenRoom } from '../room/useOpenRoom';
import { editsOfSpace, saveSpace } from './saveSpace';
import { formOf, MOST_CHARACTERS, schema, savedSpace, type SpaceForm } from './space.logic';
import { SpaceFields } from './SpaceFields';
import { useSpacePreferences } from './useSpacePreferences';

const labels = { display_name: 'Name', number: 'Number' };

export function EditRoomScreen() {
  const { room } = useOpenRoom();
  return (
    <Screen dark headerTitle="Community Space Details">
      <PageColumn width="form">{room ? <EditedSpace key={room.id} room={room} /> : <RoomMissing />}</PageColumn>
    </Screen>
  );
}

/** A community space, which saves itself while it is changed here and on the screens above. */
function EditedSpace({ room }: { room: Room }) {
  const { id } = room;
  const { goBack } = useNavigation();
  // Its own saves come back as the record's: they must not replace what is being typed.
  const [start] = useState(() => formOf(room));
  const { busy, cover } = useBusy();
  const { chosen, picked } = useSpacePreferences(room);
  const taken = useAppSelector((state) => state.navigation.roomObj?.editRoomCameraImage);
  const rooms = useAppSelector((state) => apmtSelector(state.room, id)?.facility_sub_room_switches.length ?? 0);
  const { deleting, deleteRoom } = useDeleteRoom(id);
  const [edits] = useState(() => editsOfSpace(room));
  useEffect(() => () => void dispatch(navigationActions.setRoomObj({ notificationPreferences: undefined })), []);

  const save = async (typed: SpaceForm) => {
    if (Object.keys(schemaErrors(schema, typed)).length) return;
    const space = savedSpace(typed, chosen);
    const saving = saveSpace(id, edits, space);
    await (edits.changesIn(space).profile_picture ? cover(saving) : saving);
  };
  const remove = async () => {
    const sure = await ask({
      ...dangerous,
      id: 'deleteCommunitySpace',
      version: 2,
      heading: 'Delete Community Space?',
      body: ['This community space will be permanently deleted.'],
      submitTxt: 'Delete',
      cancelTxt: 'Cancel',
    });
    if (sure) await deleteRoom('Delete Community');
  };
  return (
    <AppForm initialValues={start} validationSchema={schema} onSubmit={() => undefined} unsaved={false}>
      <SaveTyped save={save} chosen={JSON.stringify(picked)} />
      <SpaceFields start={start} labels={labels} uri={room.profile_picture?.url} taken={taken} />
      <LabelLinkField
        labelText="Rooms"
        linkText={rooms ? `${rooms} Room` : 'None'}
        onPress={() => navigateTo('EDIT_ROOM_CONTROL_CENTER', { ctx: 'comm-space' })}
      />
      <LabelLinkField
        labelText="Notification Preferences"
        linkText={chosen.length ? 'Enabled' : 'Disabled'}
        onPress={() => navigateTo('ROOM_COMM_SPACE_NOTIF_PREFS')}
      />
      <AppFormField
        name="phone_number"
        inputLabel="Phone"
        val={start.phone_number}
        inputMode="tel"
        maxLength={MOST_CHARACTERS.phone_number}
      />
      <MirunButton title="Delete Community Space" kind="danger" onPress={() => void remove()} />
      <MirunButton title="Done" onPress={goBack} />
      {busy || deleting ? <MirunLoadingView /> : null}
    </AppForm>
  );
}
