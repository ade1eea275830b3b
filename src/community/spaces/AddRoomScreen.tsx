import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { tell, tellError, tellFailure } from '@/core/dialogs/tell';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { socketActions } from '@/core/store/socket';
import { AppForm } from '@/ui/forms/AppForm';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { addRoom } from '../room/roomRequests';
import { FAILED, storedPicture } from './saveSpace';
import { formOf, missingIn, type SpaceForm } from './space.logic';
import { SpaceFields } from './SpaceFields';

const labels = { display_name: 'Room Name', number: 'Room Number' };
const empty = formOf();

export function AddRoomScreen() {
  const { key } = useRoute();
  const { busy, cover, close } = useBusy();
  const taken = useAppSelector((state) => state.navigation.facilityPrefs?.addRoomCameraImage);
  useEffect(
    () => () => {
      // The administration may have closed along with this form: it must not get a record again.
      if (getState().navigation.facilityPrefs)
        dispatch(navigationActions.setFacilityPrefs({ addRoomCameraImage: null }));
    },
    [],
  );

  const add = async ({ profile_picture, ...typed }: SpaceForm) => {
    const missing = missingIn({ profile_picture, ...typed });
    if (missing) return tellError(missing);
    const facility_id = getState().facilityPrefs.prefsCommunityId;
    const fields = { ...typed, type: 'Community', notification_preferences: '', facility_id } as const;
    const answer = await cover(addRoom(key, { ...fields, profile_picture }));
    if (!answer.ok) return tellFailure(answer, answer.data.error ?? FAILED);
    const id = String(answer.data.id);
    const picture = profile_picture ? await cover(storedPicture(id)) : { profile_picture: { url: '' } };
    tell('Community Space Added', 'This Community Space has been successfully added.', {
      type: 'success',
      submitTxt: 'Continue',
    });
    const payload = { room_id: '', ...fields, id, ...picture };
    dispatch(socketActions.broadcastMessage({ type: 'ADD_ROOM', payload, community: facility_id }));
    close();
  };
  return (
    <Screen dark headerTitle="Manage Community" loading={busy}>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.person}>
          Add a Community Space
        </MirunText>
        <AppForm initialValues={empty} onSubmit={add}>
          <SpaceFields start={empty} labels={labels} taken={taken} />
          <SubmitButton title="Add" />
          <MirunButton title="Cancel" kind="quiet" onPress={close} />
        </AppForm>
      </PageColumn>
    </Screen>
  );
}
