import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SubRoom } from '@/core/records/rooms';

import { useOpenResidentName } from '../text/useOpenResidentName';
import { appImages, type ImageName } from '../theme/appImages';
import { colors } from '../theme/colors';
import { InfoButton } from '../widgets/InfoButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { ActivityFeedKeyInfoDialog } from './ActivityFeedKeyInfoDialog';
import { SmartPlugOffDialog } from './SmartPlugOffDialog';

const lines = {
  on_call: ['On a Call', 'video_teal'],
  tv_on: ['TV On', 'tv_2'],
  tv_off: ['TV Off', 'control_center'],
  tv_unk: ['TV Power State Unknown', 'no_tv'],
  cam_dis: ['Camera Disconnected', 'no_camera'],
  remote_dis: ['Remote Disconnected', 'no_remote'],
  offline: ['Console Offline', 'no_wifi'],
  msp_dis: ['Smart Plug Disconnected', 'no_msp'],
  msp_not_config: ['Smart Plug Not Configured', 'no_msp'],
  msp_not_calib: ['Smart Plug Not Calibrated', 'no_msp'],
  msp_fallback: ['Smart Plug on Fallback Mode', 'msp_fallback'],
  msp_off: ['Smart Plug Off', 'no_smart_plug'],
  battery_low: ['Low Remote Battery', 'no_battery'],
  control_center_setup: ['Console in setup', 'setting_red_v3'],
  console_mic_off: ['Console Mic Off', 'console_mic_off'],
  no_presence: ['No Presence Detected', 'no_one_present'],
  one_person_present: ['1 Person Present', 'one_person_present'],
  two_more_person_present: ['2 or More People Present', 'two_or_more_present'],
  presence_unknown: ['Presence Unknown', 'presence_unknown'],
} as const satisfies Record<string, [text: string, picture: ImageName]>;

export type ccStatusKind = keyof typeof lines;

type Props = {
  type: ccStatusKind;
  /** The room of the box, for the explanation of a smart plug that is off. */
  subroomDetails?: { facility_sub_room?: SubRoom };
};

/** One line of what a TV box reports. */
export function RenderCCStatus({ type, subroomDetails }: Props) {
  const [explained, setExplained] = useState(false);
  const residentName = useOpenResidentName();
  const line = Object.hasOwn(lines, type) ? lines[type] : undefined;
  if (!line) return <View style={styles.row} />;

  const [text, picture] = line;
  const close = () => setExplained(false);
  return (
    <View style={styles.row}>
      <MirunImage source={appImages[picture]} style={styles.picture} testID={`img_${type}`} />
      <MirunText style={styles.text} testID={`txt_${type}`}>
        {text}
      </MirunText>
      {type === 'tv_unk' || type === 'msp_off' ? <InfoButton label={text} onPress={() => setExplained(true)} /> : null}
      {type === 'tv_unk' ? (
        <ActivityFeedKeyInfoDialog infoKey="tv_power_unknown" isVisible={explained} onClose={close} />
      ) : null}
      {type === 'msp_off' ? (
        <SmartPlugOffDialog
          isVisible={explained}
          resName={residentName}
          roomName={subroomDetails?.facility_sub_room?.name ?? ''}
          onClose={close}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 16, height: 16, marginRight: 10 },
  text: { flexShrink: 1, marginRight: 4, fontSize: 14, lineHeight: 20, color: colors.gray_3 },
});
