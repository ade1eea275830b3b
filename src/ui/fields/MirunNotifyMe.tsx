import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useShowInfo } from '../forms/useShowInfo';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { InfoButton } from '../widgets/InfoButton';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';
import { MirunSwitch } from './MirunSwitch';

type Props = {
  switchValue?: boolean;
  switchDisabled?: boolean;
  switchTestID?: string;
  /** The owner works out the new value. */
  onToggeSwitch?: () => void;
  info_text: string;
  /** A warning before the switch, and what a press on it does. */
  alert?: boolean;
  onAlertPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function MirunNotifyMe(props: Props) {
  const { showInfo } = useShowInfo();
  const fontSize = useSizeClass() === 'xs' ? 12 : 15;
  return (
    <View style={styles.row}>
      {props.alert ? (
        <MirunPressable
          onPress={props.onAlertPress}
          accessibilityLabel="Notifications are off on this phone"
          style={styles.alert}
        >
          <MirunImage source={appImages.exclaim} style={styles.icon} />
        </MirunPressable>
      ) : null}
      <View style={[styles.row, props.style]}>
        <MirunSwitch
          value={props.switchValue}
          disabled={props.switchDisabled}
          testID={props.switchTestID}
          toggleSwitch={() => props.onToggeSwitch?.()}
          accessibilityLabel="Notify me"
        />
        <MirunText type="semibold" testID="notify_me_text" style={[styles.text, { fontSize }]}>
          Notify me
        </MirunText>
        <InfoButton
          size={14}
          label="notifications"
          imageTestID="notify_me_info_icon"
          onPress={() => showInfo(props.info_text)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // As large as a finger, to the left of the switch; the picture stands at its end.
  alert: {
    width: 44,
    height: 44,
    marginLeft: -25,
    marginRight: 5,
    marginVertical: -15,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  icon: { width: 14, height: 14 },
  text: { marginHorizontal: 5, lineHeight: 20, color: colors.gray_2 },
});
