import { StyleSheet, View } from 'react-native';

import { USAGE_MODE } from '@/core/config/options';
import type { LinkedResident } from '@/core/records/residents';
import type { apmtSwitches } from '@/core/records/rooms';
import { isPassiveMode } from '@/core/records/tvBox';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { RenderCCStatus } from '@/ui/tv/RenderCCStatus';
import { Card } from '@/ui/widgets/Card';
import { IconTile } from '@/ui/widgets/IconTile';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { useBoxesLoad } from '../../shared/loads';
import { presenceOf } from '../../shared/presence.logic';
import { useBoxFacts } from '../../shared/useBoxFacts';
import type { FindRemoteTexts } from './findRemote';
import { RoomButtons } from './RoomButtons';
import { roomStatus } from './roomStatus.logic';

const withoutRemote: unknown[] = [USAGE_MODE.PASSIVE, USAGE_MODE.SIX_BUTTON_PASSIVE_MODE];

export interface RoomProps {
  place: apmtSwitches['facility_sub_room_switches'][number];
  resident: LinkedResident;
  staff: boolean;
  remoteTexts: FindRemoteTexts | undefined;
}

export function RoomCard(props: RoomProps) {
  const { place, resident, staff } = props;
  const { facility_sub_room: room, switch_ids } = place;
  const switchId = switch_ids[0] ?? '';
  const { doc, known, facts } = useBoxFacts(resident.room_id ?? '', switch_ids, resident.id);
  const lastSeen = useAppSelector(({ navigation }) => navigation.resident?.lastActivityMap?.[switchId]);
  const presence = presenceOf(lastSeen);

  const passive = isPassiveMode(resident.usage_mode);
  const hasRemote = !withoutRemote.includes(resident.usage_mode);
  const admin = resident.admin === true;
  const seesPlug = staff || admin || resident.primary_admin === true;
  const lines = roomStatus(facts, { seesPlug, admin, passive, hasRemote, plugOff: doc?.msp_switch_state === 2 });

  const openDetails = () =>
    navigateTo('RESIDENT_CC_DETAILS', {
      res_id: resident.id,
      room_id: resident.room_id,
      switch_id: switchId,
      title: `${resident.name}'s ${room.name} Hub Details`,
    });
  return (
    <Card style={styles.card}>
      <View style={styles.title}>
        <IconTile source={appImages.couch} kind="place" />
        <MirunText role="heading" style={[textStyles.body, styles.name]}>
          {room.name}
        </MirunText>
        {(staff || admin) && !passive ? (
          <MirunPressable
            accessibilityLabel={`Settings of ${room.name}`}
            onPress={openDetails}
            style={styles.settings}
            testID="settBtn"
          >
            <MirunImage source={appImages.settings_3} tintColor={colors.teal_5} style={styles.gear} />
          </MirunPressable>
        ) : null}
      </View>
      <View style={styles.lines}>
        {lines.map((line) => (
          <RenderCCStatus key={line} type={line} subroomDetails={place} />
        ))}
        {known ? null : <BoxState />}
        {presence ? <RenderCCStatus type={presence} /> : null}
      </View>
      <RoomButtons {...props} findable={hasRemote && !passive} />
    </Card>
  );
}

const BoxState = () => <LoadState part load={useBoxesLoad()} failed="The state of the TV can’t be loaded." />;

const styles = StyleSheet.create({
  card: { gap: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flex: 1, color: colors.heading },
  settings: { width: 44, height: 44, marginRight: -11, alignItems: 'center', justifyContent: 'center' },
  gear: { width: 22, height: 22 },
  lines: { gap: 8, marginLeft: 48 },
});
