import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { roomApi } from '@/core/api/roomApi';
import { ask } from '@/core/dialogs/ask';
import { tellError } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { mapAnswer } from '@/core/http/serverResponse';
import type { Room } from '@/core/records/rooms';
import { navigateTo } from '@/core/routes/navigateTo';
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
import { saveSpace } from './saveSpace';
import {
  formOf,
  storedSpace,
  missingIn,
  MOST_CHARACTERS,
  schema,
  type SpaceChanges,
  type SpaceForm,
} from './space.logic';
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
  const [sending, setSending] = useState(false);
  const { chosen, picked } = useSpacePreferences(room);
  const taken = useAppSelector((state) => state.navigation.roomObj?.editRoomCameraImage);
  const rooms = useAppSelector((state) => apmtSelector(state.room, id)?.facility_sub_room_switches.length ?? 0);
  const { deleting, deleteRoom } = useDeleteRoom(id);
  // The rest may have been changed by somebody else since.
  const [edits] = useState(() =>
    editsOf<SpaceChanges>(start, async () => mapAnswer(await roomApi.roomDetails(id), storedSpace)),
  );
  useEffect(() => () => void dispatch(navigationActions.setRoomObj({ notificationPreferences: undefined })), []);

  const save = async (typed: SpaceForm) => {
    if (Object.keys(schemaErrors(schema, typed)).length) return;
    const missing = missingIn(typed);
    if (missing) return tellError(missing);
    const form: SpaceChanges = { ...typed, notification_preferences: picked?.join() };
    if (!edits.isChanged(form)) return;
    setSending(Boolean(edits.changesIn(form).profile_picture));
    await edits.save(form, (changes) => saveSpace(id, changes));
    setSending(false);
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
    <AppForm initialValues={start} validationSchema={schema} onSubmit={() => undefined}>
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
      {sending || deleting ? <MirunLoadingView /> : null}
    </AppForm>
  );
}
