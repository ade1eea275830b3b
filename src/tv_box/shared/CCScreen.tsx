import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dashboardApi } from '@/core/api/dashboardApi';
import { selectedCommunity } from '@/core/api/request';
import { roomApi } from '@/core/api/roomApi';
import { useAnswer } from '@/core/http/useAnswer';
import { type Id, sameId } from '@/core/records/common';
import type { controlCenter, switchStateDoc } from '@/core/records/rooms';
import { getModifiedState } from '@/core/records/tvBox';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { apmtSelector, roomActions, switchStateSelector } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';

import { confirm, type MaintenanceCommand, type questions, removeFromRoom, sendMaintenance } from './boxCommand';

const results = { sent: 'Command Sent', failed: 'Error!!!', type: 'success' } as const;
const restart = { heading: undefined, body: ['Are you sure you want to Restart this Box?'] };
const plain = { heading: undefined };

async function loadStates(ids: string) {
  if (!ids) return;
  const answer = await dashboardApi.getSwitchStateDoc(ids);
  if (answer.ok) dispatch(roomActions.storeSwitchStates(answer.data.map(getModifiedState)));
}

/** The TV boxes of an apartment or community space, for those who look after them. */
export function CCScreen({ room_id }: { room_id: Id }) {
  const { data, update, ...load } = useAnswer(() => roomApi.getSwitches(room_id), room_id);
  const forget = (boxId: Id) =>
    update(({ switches }) => ({ switches: switches.filter(({ id }) => !sameId(id, boxId)) }));
  return data ? (
    <Boxes ccs={data.switches} roomId={room_id} onRemoved={forget} reload={load.reload} />
  ) : (
    <LoadState load={load} failed="The Control Centers can’t be loaded." />
  );
}

interface Props {
  ccs: readonly controlCenter[];
  roomId: Id;
  onRemoved: (boxId: Id) => void;
  reload: () => unknown;
}

function Boxes({ ccs, roomId, onRemoved, reload }: Props) {
  const { busy, cover } = useBusy();
  const [ids] = useState(() => ccs.map(({ id }) => id).join());
  useEffect(() => void loadStates(ids), [ids]);

  const act = async (id: keyof typeof questions, boxId: Id, command?: MaintenanceCommand) => {
    if (!(await confirm(id, boxId, id === 'rebootCC' ? restart : plain))) return;
    if (!command) {
      const community = selectedCommunity();
      if (!(await removeFromRoom(roomId, boxId))) return void reload();
      onRemoved(boxId);
      return void dispatch(socketActions.broadcastMessage({ type: 'UPDATE_ROOM', community }));
    }
    await cover(sendMaintenance(command, boxId, results));
  };
  return (
    <View style={styles.list}>
      <MirunText role="heading" style={textStyles.section}>
        Control Centers
      </MirunText>
      {ccs.length ? null : <MirunText style={textStyles.body}>No Control Centers Installed</MirunText>}
      {ccs.map((box) => (
        <Card key={box.id} style={styles.box}>
          <BoxLines box={box} roomId={roomId} />
          <MirunButton
            title="Update FW"
            kind="second"
            testID={`btnCCScUpdFw_${box.id}`}
            onPress={() => void act('updateCC', box.id, 'firmware_upgrade')}
          />
          <MirunButton
            title="Restart Box"
            kind="second"
            testID={`btnCCScrRstrtBox_${box.id}`}
            onPress={() => void act('rebootCC', box.id, 'reboot')}
          />
          <MirunButton
            title="Remove from Room"
            kind="link"
            imgName={appImages.delete_v3}
            testID={`btnCCScrRemoveBox_${box.id}`}
            onPress={() => void act('removeCC', box.id)}
          />
        </Card>
      ))}
      {busy ? <MirunLoadingView /> : null}
    </View>
  );
}

function plugLines({ msp_status, msp_fw_version, msp_mac, msp_callibration: calibration }: switchStateDoc) {
  const { cold, hot, off } = calibration ?? {};
  return [
    String(msp_status ?? ''),
    ...(msp_fw_version ? [`  FW: ${msp_fw_version}`] : []),
    ...(msp_mac ? [`  MAC:${msp_mac}`] : []),
    ...(calibration ? [`  Calibration: cold : ${cold ?? 'NA'}, hot : ${hot ?? 'NA'}, off : ${off ?? 'NA'}`] : []),
  ];
}

function BoxLines({ box: { id, mac_ethernet, sn }, roomId }: { box: controlCenter; roomId: Id }) {
  const places = useAppSelector(({ room }) => apmtSelector(room, roomId)?.facility_sub_room_switches);
  const doc = useAppSelector(({ room }) => switchStateSelector(room, id));
  const place = places?.filter(({ switch_ids }) => switch_ids.some((other) => sameId(other, id))).at(-1);
  const lines: [label: string, values: (string | undefined)[]][] = [
    ['Room', [place?.facility_sub_room.name]],
    ['MAC Address', [mac_ethernet]],
    ['Serial Number', [sn]],
    ['MSP Status', doc ? plugLines(doc) : []],
  ];
  return lines.map(([label, values]) => (
    <View key={label} style={styles.line}>
      <MirunText style={[textStyles.small, styles.label]}>{label}</MirunText>
      <View style={styles.values}>
        {values.map((value, index) => (
          <MirunText key={index} userSelect style={textStyles.body}>
            {value}
          </MirunText>
        ))}
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  box: { gap: 8 },
  line: { flexDirection: 'row', gap: 12 },
  label: { width: '36%', lineHeight: 24, color: colors.gray_2 },
  values: { flex: 1 },
});
