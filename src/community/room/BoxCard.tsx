import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { allowsInRoom } from '@/core/access/roomRights';
import type { apmtSwitches, Room } from '@/core/records/rooms';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { useBoxesLoad } from '@/dashboard/shared/loads';
import { useBoxFacts } from '@/dashboard/shared/useBoxFacts';
import { MenuRow } from '@/ui/lists/MenuRow';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { RenderCCStatus } from '@/ui/tv/RenderCCStatus';
import { Card } from '@/ui/widgets/Card';
import { IconTile } from '@/ui/widgets/IconTile';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { boxLines } from './room.logic';
import type { ApartmentActions } from './useApartment';

interface Props {
  place: apmtSwitches['facility_sub_room_switches'][number];
  room: Room;
  actions: ApartmentActions;
}

/** One room of the apartment, with the state of its TV box. */
export function BoxCard({ place, room: { id: room_id, number, display_name }, actions }: Props) {
  const { facility_sub_room: room, switch_ids } = place;
  const switch_id = switch_ids[0] ?? '';
  const { facts, warning, known } = useBoxFacts(room_id, switch_ids, undefined);
  const boxes = useBoxesLoad();
  const controls = useAppSelector((state) => allowsInRoom(state, room_id, (one) => one.control_tv !== false));
  const administers = useAppSelector((state) => allowsInRoom(state, room_id, ({ admin }) => admin === true));
  return (
    <>
      <Card style={styles.card}>
        <View style={styles.title}>
          <IconTile source={appImages.control_center} kind="place" />
          <MirunText role="heading" style={[textStyles.card, styles.name]}>
            {room.name}
          </MirunText>
        </View>
        {administers ? (
          <TextButton
            title="Control Center Details"
            style={styles.indented}
            onPress={() => navigateTo('APARTMENT_CC_DETAILS', { room_id, switch_id, title: number || display_name })}
          />
        ) : null}
        <View style={[styles.lines, styles.indented]}>
          {known ? (
            boxLines(facts, warning).map((line) => <RenderCCStatus key={line} type={line} subroomDetails={place} />)
          ) : (
            <LoadState part load={boxes} failed="The state of the TV can’t be loaded." />
          )}
        </View>
        <AccessControl permission={{ module: 'RemoteRemote', xtra: controls }}>
          <MirunButton
            title="Vantix"
            kind="second"
            imgName={appImages.control}
            onPress={() => actions.control(switch_id)}
            testID={`${switch_id}_controlTvBtn`}
          />
        </AccessControl>
      </Card>
      <FeedCard name={room.name} resident={actions.firstResident} />
    </>
  );
}

/** Leads to the home of who lives there, where the feed is, or its set-up. */
function FeedCard({ name, resident }: { name: string; resident: ApartmentActions['firstResident'] }) {
  const offered = useAppSelector(({ user }) => user.appConfig?.activity_feed === true);
  const administers = useAppSelector((state) => residentSelector(state.resident, resident?.id)?.admin !== false);
  const isNew = useAppSelector(({ user }) => user.newFeatures?.activity_feed === true);
  if (!resident) return null;
  return (
    <AccessControl permission={{ role: 'activity_feed', xtra: offered && administers }}>
      <Card rows>
        <MenuRow
          hideBSep
          heading={`${name} Activity Feed`}
          imgIcon={appImages.business}
          tile="place"
          isNewFeature={isNew}
          linkText="Activity Feed Details"
          onPress={() => navigateTo('RESIDENT', { resident_id: resident.id })}
        />
      </Card>
    </AccessControl>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flex: 1 },
  indented: { marginLeft: 48 },
  lines: { gap: 8 },
});
