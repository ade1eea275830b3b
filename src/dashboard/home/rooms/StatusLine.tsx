import { StyleSheet, View } from 'react-native';

import { appImages, type ImageName } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import type { Presence, RoomStatus } from './roomStatus.logic';

const lines: Record<RoomStatus | Presence, [icon: ImageName, text: string]> = {
  offline: ['no_wifi', 'Console Offline'],
  tv_unk: ['no_tv', 'TV Power State Unknown'],
  tv_on: ['tv_2', 'TV On'],
  tv_off: ['control_center', 'TV Off'],
  cam_dis: ['no_camera', 'Camera Disconnected'],
  remote_dis: ['no_remote', 'Remote Disconnected'],
  msp_not_config: ['no_msp', 'Smart Plug Not Configured'],
  msp_not_calib: ['no_msp', 'Smart Plug Not Calibrated'],
  msp_dis: ['no_msp', 'Smart Plug Disconnected'],
  msp_fallback: ['msp_fallback', 'Smart Plug on Fallback Mode'],
  msp_off: ['no_smart_plug', 'Smart Plug Off'],
  battery_low: ['no_battery', 'Low Remote Battery'],
  control_center_setup: ['setting_red_v3', 'Console in setup'],
  console_mic_off: ['console_mic_off', 'Console Mic Off'],
  on_call: ['video_teal', 'On a Call'],
  no_presence: ['no_one_present', 'No Presence Detected'],
  one_person_present: ['one_person_present', '1 Person Present'],
  two_more_person_present: ['two_or_more_present', '2 or More People Present'],
  presence_unknown: ['presence_unknown', 'Presence Unknown'],
};

export function StatusLine({ type }: { type: RoomStatus | Presence }) {
  const [icon, text] = lines[type];
  return (
    <View style={styles.line}>
      <MirunImage source={appImages[icon]} style={styles.icon} testID={`img_${type}`} />
      <MirunText style={textStyles.small} testID={`txt_${type}`}>{text}</MirunText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 16, height: 16 },
});
