import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { tell, tellError, tellFailure } from '@/core/dialogs/tell';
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
  const navigation = useNavigation();
  const [adding, setAdding] = useState(false);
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
    setAdding(true);
    const facility_id = getState().facilityPrefs.prefsCommunityId;
    const fields = { ...typed, type: 'Community', notification_preferences: '', facility_id } as const;
    const answer = await addRoom(key, { ...fields, profile_picture });
    const id = answer.ok ? String(answer.data.id) : '';
    const picture = id && profile_picture ? await storedPicture(id) : { profile_picture: { url: '' } };
    setAdding(false);
    if (!answer.ok) return tellFailure(answer, answer.data.error ?? FAILED);
    tell('Community Space Added', 'This Community Space has been successfully added.', {
      type: 'success',
      submitTxt: 'Continue',
    });
    const payload = { room_id: '', ...fields, id, ...picture };
    dispatch(socketActions.broadcastMessage({ type: 'ADD_ROOM', payload, community: facility_id }));
    if (navigation.isFocused()) navigation.goBack();
  };
  return (
    <Screen dark headerTitle="Manage Community" loading={adding}>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.person}>
          Add a Community Space
        </MirunText>
        <AppForm initialValues={empty} onSubmit={add}>
          <SpaceFields start={empty} labels={labels} taken={taken} />
          <SubmitButton title="Add" />
          <MirunButton title="Cancel" kind="quiet" onPress={navigation.goBack} />
        </AppForm>
      </PageColumn>
    </Screen>
  );
}
