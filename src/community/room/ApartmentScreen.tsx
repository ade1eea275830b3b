import { StyleSheet, View } from 'react-native';

import { isAbout } from '@/assist/shared/lists.logic';
import { AccessControl, useAllowed } from '@/core/access/AccessControl';
import { allowsInRoom } from '@/core/access/roomRights';
import type { Room } from '@/core/records/rooms';
import { navigateTo } from '@/core/routes/navigateTo';
import { type RootState, useAppSelector } from '@/core/store/appStore';
import { placesOutcome } from '@/core/store/outcomes';
import { apmtSelector } from '@/core/store/room';
import { useBoxesLoad } from '@/dashboard/shared/loads';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MenuRow } from '@/ui/lists/MenuRow';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunResOfflineDialog } from '@/ui/tv/MirunResOfflineDialog';
import { Card } from '@/ui/widgets/Card';
import { IconTile } from '@/ui/widgets/IconTile';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { BoxCard } from './BoxCard';
import { RoomMissing } from './RoomMissing';
import { type ApartmentActions, useApartment } from './useApartment';
import { useOpenRoom } from './useOpenRoom';

/** An apartment or community space: its TV boxes, and the ways to reach who is there. */
export function ApartmentScreen() {
  const { room } = useOpenRoom();
  return (
    <Screen dark headerTitle={room && room.type !== 'Resident' ? 'Community Space Details' : 'Apartment Details'}>
      <PageColumn>{room ? <Details key={room.id} room={room} /> : <RoomMissing />}</PageColumn>
    </Screen>
  );
}

/** As many as the list behind the row shows. Until it has come, the server's old count may tell of more. */
function openRequests({ assist: { register }, room }: RootState, { id, unresolved_assist_requests }: Room) {
  const open = register.known.filter(({ request }) => !request.closed && isAbout(request, { room_id: id })).length;
  if (register.loaded) return open;
  return Math.max(open, apmtSelector(room, id)?.unresolved_assist_requests ?? unresolved_assist_requests ?? 0);
}

function Details({ room }: { room: Room }) {
  const { id } = room;
  const actions = useApartment(room);
  const placement = useAppSelector((state) => apmtSelector(state.room, id));
  const placesKnown = useAppSelector((state) => placesOutcome(state) === 'success');
  const boxes = useBoxesLoad();
  const managesFavourites = useAppSelector((state) => allowsInRoom(state, id, (one) => one.manage_favs !== false));
  const hasFavourites = useAllowed({ role: 'manage_favorites', module: 'RoomFavs', xtra: managesFavourites });
  const hasRequests = useAllowed({ role: 'assist_request', module: 'AssistRequest' });
  const requests = useAppSelector((state) => openRequests(state, room));
  return (
    <>
      <Title room={room} actions={actions} />
      {placement || placesKnown ? null : <LoadState part load={boxes} failed="The rooms can’t be loaded." />}
      {placement?.facility_sub_room_switches.map((place) => (
        <BoxCard key={place.facility_sub_room.id} place={place} room={room} actions={actions} />
      ))}
      {hasFavourites || hasRequests ? (
        <Card rows>
          {hasFavourites ? (
            <MenuRow
              hideBSep={!hasRequests}
              heading="Favorites"
              imgIcon={appImages.heart_3}
              tile="people"
              onPress={actions.openFavourites}
            />
          ) : null}
          {hasRequests ? (
            <MenuRow
              hideBSep
              heading="Assist Requests"
              imgIcon={appImages.alert_fill}
              tile="alert"
              badgeCount={requests}
              onPress={() => navigateTo('RESIDENTS_ASSISTS')}
            />
          ) : null}
        </Card>
      ) : null}
      <MirunResOfflineDialog
        isVisible={actions.offline}
        roomId={id}
        resident_name={room.display_name}
        onClose={actions.closeOffline}
      />
      {actions.busy ? <MirunLoadingView /> : null}
    </>
  );
}

function Title({ room, actions }: { room: Room; actions: ApartmentActions }) {
  const apartment = room.type === 'Resident';
  const url = room.profile_picture?.url;
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        {url ? (
          <MirunImage source={{ uri: url }} style={styles.picture} />
        ) : (
          <IconTile
            source={apartment ? appImages.apartment_fill : appImages.community_space}
            kind={apartment ? 'care' : 'place'}
            size={40}
            style={styles.picture}
          />
        )}
        <MirunText role="heading" style={[textStyles.person, styles.name]}>
          {apartment ? room.number : room.display_name}
        </MirunText>
        <AccessControl permission={{ role: 'room_preferences' }}>
          <TextButton
            title="Edit"
            style={styles.edit}
            onPress={() => navigateTo(apartment ? 'EDIT_APARTMENT_NAVIGATOR' : 'EDIT_ROOM_INDEX')}
          />
        </AccessControl>
      </View>
      <AccessControl permission={{ module: actions.staff ? 'ToAdminVideoCall' : 'VideoCall' }}>
        <MirunButton
          title="Video Call"
          imgName={appImages.video}
          badgeCount={actions.missedCalls}
          onPress={actions.call}
        />
      </AccessControl>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 48, height: 48, borderRadius: 6 },
  name: { flexShrink: 1 },
  edit: { alignSelf: 'center' },
});
