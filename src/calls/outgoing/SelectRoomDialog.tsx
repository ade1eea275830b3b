import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { openResident } from '@/core/residents/openResident';
import { useAppSelector } from '@/core/store/appStore';
import { apmtWarningSelector, switchOnlineSelector, switchStateSelector } from '@/core/store/room';
import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { type ccStatusKind, RenderCCStatus } from '@/ui/tv/RenderCCStatus';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';

import { allRooms, boxOf, type RoomEntry } from './rooms.logic';

interface Props {
  room_id: Id;
  rooms: readonly RoomEntry[];
  callType: 'normal' | 'autoConnect';
  preselectedSubRoom?: RoomEntry;
  onStartCall: (entry: RoomEntry) => void;
  onClose: () => void;
}

/** Asks which of the apartment's TVs is called. */
export function SelectRoomDialog({ room_id, rooms, callType, preselectedSubRoom, onStartCall, onClose }: Props) {
  const [chosen, setChosen] = useState(preselectedSubRoom);
  const room = useAppSelector((state) => state.room);
  const online = (entry: RoomEntry | undefined) => switchOnlineSelector(room, boxOf(entry)) === true;
  const callable = (entry: RoomEntry | undefined) => (entry === allRooms ? rooms.some(online) : online(entry));
  const offersAll = callType === 'normal' && openResident.hasMultiRoomZorvekSwitch();

  return (
    <NoticeDialog
      isVisible
      heading="Which room do you want to call?"
      buttons={[
        { title: 'Call', disabled: !callable(chosen), onPress: () => chosen && onStartCall(chosen) },
        { title: 'Cancel', kind: 'quiet', onPress: onClose },
      ]}
      onClose={onClose}
    >
      <View role="radiogroup">
        {[...rooms, ...(offersAll ? [allRooms] : [])].map((entry) => {
          const { id, name } = entry.facility_sub_room;
          const disabled = !callable(entry);
          return (
            <PressableWithoutFeedback
              key={id}
              style={styles.row}
              disabled={disabled}
              accessible={false}
              tabIndex={-1}
              onPress={() => setChosen(entry)}
            >
              <MirunRadioButton
                selected={boxOf(entry) === boxOf(chosen)}
                disabled={disabled}
                accessibilityLabel={name}
                onPress={() => setChosen(entry)}
              />
              <View style={styles.words}>
                <MirunText style={[textStyles.strong, disabled ? styles.off : null]}>{name}</MirunText>
                {entry === allRooms ? null : <RoomStatus room_id={room_id} box={boxOf(entry)} />}
              </View>
            </PressableWithoutFeedback>
          );
        })}
      </View>
    </NoticeDialog>
  );
}

interface Presence {
  event_type?: string;
  count?: number;
}
const presences: Record<string, ccStatusKind> = { 0: 'no_presence', 1: 'one_person_present' };

/** Who is in a room; only some TV boxes know. */
function presenceOf({ event_type: event, count }: Presence = {}): ccStatusKind[] {
  if (event === 'activity_unknown') return ['presence_unknown'];
  return event === 'user_presence' ? [presences[String(count)] ?? 'two_more_person_present'] : [];
}

/** What is known of a room's TV, and whether somebody is there. */
function RoomStatus({ room_id, box }: { room_id: Id; box: Id }) {
  const warning = useAppSelector(({ room }) => apmtWarningSelector(room, room_id, [box]));
  const doc = useAppSelector(({ room }) => switchStateSelector(room, box));
  const user = useAppSelector((state) => state.user);
  const presence = useAppSelector(({ navigation: { resident } }) =>
    resident?.isZorvek ? resident.lastActivityMap?.[box] : undefined,
  );
  const unknown = openResident.checkPowerState(user, doc?.release_version)
    ? doc?.power_state === -1
    : Boolean(warning.msp_not_configured || warning.msp_not_calibrated || warning.msp_disconnected);
  const tv: ccStatusKind[] = !warning.is_online
    ? ['tv_unk', 'offline']
    : [unknown ? 'tv_unk' : warning.tv_on ? 'tv_on' : 'tv_off'];
  return [...tv, ...presenceOf(presence)].map((kind) => <RenderCCStatus key={kind} type={kind} />);
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingVertical: 12, minHeight: 52 },
  words: { flex: 1, gap: 4 },
  off: { color: colors.browngrey },
});
