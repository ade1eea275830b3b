/*
 * Spells out in a modal, room by room, the state of an apartment's TV boxes. A caller holds a
 * `WarningModalState`, starting from `closedWarning` and filled from a card by `warningAbout`;
 * `WarningModal` draws it and leaves closing to `onClose`. The state carries only the apartment's
 * id and a name. The rooms are read from the store during rendering, so the modal follows changes
 * while it is open.
 */
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentInApmtSelector } from '@/core/store/resident';
import { apmtDetailSelector } from '@/core/store/room';
import { MirunModal } from '@/ui/frames/MirunModal';
import { appImages, type ImageName } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import type { BoxStatus } from './boxStatus.logic';
import type { dashboardCard } from './cards.logic';
import { useBoxFacts } from './useBoxFacts';

/**
 * Icon and text for each status; the compiler demands an entry for every `BoxStatus`. Three of the
 * four plug statuses share one icon, so only the text tells them apart.
 */
const lines: Record<BoxStatus, [icon: ImageName, text: string]> = {
  offline: ['no_wifi', 'Wifi Disconnected'],
  tv_unk: ['no_tv', 'TV Unknown'],
  tv_off: ['control_center', 'TV Off'],
  tv_on: ['tv_2', 'TV On'],
  cam_dis: ['no_camera', 'Camera Disconnected'],
  remote_dis: ['no_remote', 'Remote Disconnected'],
  msp_not_config: ['no_msp', 'Smart Plug Not Configured'],
  msp_not_calib: ['no_msp', 'Smart Plug Not Calibrated'],
  msp_dis: ['no_msp', 'Smart Plug Disconnected'],
  msp_fallback: ['msp_fallback', 'Smart Plug on Fallback Mode'],
  battery_low: ['no_battery', 'Remote Battery Low'],
  control_center_setup: ['setting_red_v3', 'Console in setup'],
  console_mic_off: ['console_mic_off', 'Console Mic Off'],
  on_call: ['video_teal', 'On a Call'],
};

export interface WarningModalState {
  show: boolean;
  apmtId: Id;
  name: string;
}
export const closedWarning: WarningModalState = { show: false, apmtId: '', name: '' };

/** The warning names the resident, or the apartment where nobody lives. */
export function warningAbout({ type, room_id, display_name, display_lbl }: dashboardCard): WarningModalState {
  // An apartment card skips both names and takes the apartment's number. Other cards prefer
  // `display_name`, then `display_lbl`, and use the number only if both are empty.
  const person = type === 'apartment' ? '' : display_name || display_lbl;
  // `getState` reads the store once, outside rendering, so the name stays as it was when the state
  // was made. An apartment that is not found gives an empty name, for which `RoomWarning` draws
  // nothing.
  return { show: true, apmtId: room_id, name: person || (apmtDetailSelector(getState().room, room_id)?.number ?? '') };
}

export const WarningModal = ({ show, apmtId, name, onClose }: WarningModalState & { onClose: () => void }) => (
  <MirunModal isVisible={show} onBackdropPress={onClose} closeIcon accessibilityLabel={name}>
    <RoomWarning apmtId={apmtId} name={name} />
  </MirunModal>
);

/** What is the matter with the TV boxes of an apartment, in words. */
function RoomWarning({ apmtId, name }: Pick<WarningModalState, 'apmtId' | 'name'>) {
  const places = useAppSelector(({ room }) => room.apmtSwitchesMap[apmtId]?.facility_sub_room_switches);
  // Stands after the selector because hooks must run in the same order on each render. The closed
  // state, with neither id nor name, ends here.
  if (!apmtId || !name) return null;
  return (
    <View>
      <MirunHeading type="semibold" style={styles.title}>
        {name}
      </MirunHeading>
      <ListItemSeparator />
      {places?.map(({ facility_sub_room: { id, name: room }, switch_ids }) => (
        <View key={id}>
          <RoomLines apmtId={apmtId} room={room} switchIds={switch_ids} />
          <ListItemSeparator />
        </View>
      ))}
    </View>
  );
}

function RoomLines({ apmtId, room: title, switchIds }: { apmtId: Id; room: string; switchIds: Id[] }) {
  // Looked up by apartment, not by room, so all rooms of an apartment pass the same occupant to
  // `useBoxFacts`.
  const occupant = useAppSelector(({ resident }) => residentInApmtSelector(resident, apmtId)?.id);
  const { warning, facts } = useBoxFacts(apmtId, switchIds, occupant);
  return (
    <View style={styles.room}>
      <MirunText style={textStyles.strong}>{title}</MirunText>
      {facts.map((status) => {
        // Only the battery line carries a value: a `battery_low` of 15 reads 'Remote Battery Low
        // (15%)'.
        const [icon, text] = lines[status];
        return (
          <View key={status} style={styles.line}>
            <MirunImage source={appImages[icon]} style={styles.icon} />
            <MirunText style={textStyles.body}>
              {status === 'battery_low' ? `${text} (${warning.battery_low}%)` : text}
            </MirunText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 24, lineHeight: 32, marginBottom: 16, paddingRight: 32 },
  room: { gap: 8, paddingVertical: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 22, height: 22 },
});
