import { useRoute } from '@react-navigation/native';

import { tell, tellError, tellFailure } from '@/core/dialogs/tell';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';
import { AppForm } from '@/ui/forms/AppForm';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { LimitedField } from '../room/LimitedField';
import { addRoom } from '../room/roomRequests';
import { apartmentFields, MOST_CHARACTERS } from './apartment.logic';

export function AddApartmentScreen() {
  const { key } = useRoute();
  const { busy, cover, close } = useBusy();
  const add = async ({ number }: { number: string }) => {
    if (!number.trim()) return tellError('Please enter all fields.');
    const facility_id = getState().facilityPrefs.prefsCommunityId;
    const fields = { ...apartmentFields(number), type: 'Resident', facility_id } as const;
    const answer = await cover(addRoom(key, fields));
    if (!answer.ok) return tellFailure(answer, answer.data.error ?? 'Unable to update Apartment details.');
    tell('Apartment Added', 'This apartment has been successfully added.', { type: 'success', submitTxt: 'Continue' });
    const payload = { room_id: '', ...fields, id: String(answer.data.id), notification_preferences: '' };
    dispatch(socketActions.broadcastMessage({ type: 'ADD_ROOM', payload, community: facility_id }));
    close();
  };
  return (
    <Screen dark headerTitle="Manage Community" loading={busy}>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.person}>
          Add an Apartment
        </MirunText>
        <AppForm initialValues={{ number: '' }} onSubmit={add}>
          <LimitedField name="number" inputLabel="Apartment Number" maxLength={MOST_CHARACTERS} submitOnEnter />
          <SubmitButton title="Add" />
          <MirunButton title="Cancel" kind="quiet" onPress={close} />
        </AppForm>
      </PageColumn>
    </Screen>
  );
}
