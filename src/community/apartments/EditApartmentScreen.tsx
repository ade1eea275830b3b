import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { selectedCommunity } from '@/core/api/request';
import { tellError, tellFailure } from '@/core/dialogs/tell';
import { sameId } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';
import { useOpenRecord } from '@/core/residents/openRecord';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { socketActions } from '@/core/store/socket';
import { CCScreen } from '@/tv_box/shared/CCScreen';
import { AppForm } from '@/ui/forms/AppForm';
import { SaveTyped } from '@/ui/forms/SaveTyped';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { LimitedField } from '../room/LimitedField';
import { changeRoom } from '../room/roomRequests';
import { useOpenRoom } from '../room/useOpenRoom';
import { apartmentFields, MOST_CHARACTERS } from './apartment.logic';

async function saveNumber(id: Room['id'], number: string) {
  if (!number.trim()) return tellError('Please enter all fields.');
  const fields = apartmentFields(number);
  const community = selectedCommunity();
  const answer = await changeRoom(id, fields);
  if (!answer.ok) return tellFailure(answer, answer.data.error ?? 'Unable to update Apartment details.');
  const payload = { room_id: id, id, ...fields };
  return dispatch(socketActions.broadcastMessage({ type: 'UPDATE_ROOM', payload, community }));
}

/** The apartment among the preferences of who lives there: its number, which saves itself, and its TV boxes. */
export function EditApartmentScreen() {
  const { goBack } = useNavigation();
  const { room: named } = useOpenRoom();
  const home = useOpenRecord()?.room_id;
  const room = useAppSelector((state) => named ?? state.room.apmts.find(({ id }) => sameId(id, home)));
  return (
    <Screen dark>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.person}>
          Apartment Details
        </MirunText>
        {room ? <Details key={room.id} room={room} /> : null}
        <MirunButton title="Done" onPress={goBack} />
      </PageColumn>
    </Screen>
  );
}

function Details({ room: { id, number = '' } }: { room: Room }) {
  // Its own saves come back as the record's: they must not replace what is being typed.
  const [start] = useState({ number });
  return (
    <>
      <AppForm initialValues={start} onSubmit={() => undefined} unsaved={false}>
        <SaveTyped<typeof start> save={(typed) => saveNumber(id, typed.number)} />
        <LimitedField name="number" inputLabel="Apartment Number" val={start.number} maxLength={MOST_CHARACTERS} />
      </AppForm>
      <CCScreen room_id={id} />
    </>
  );
}
