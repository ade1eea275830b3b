import { StyleSheet, View } from 'react-native';

import { colors } from '../theme/colors';
import { MirunPressable, PressRoom } from '../widgets/pressables';

const KNOB = 23;
const WIDTH = KNOB * 1.8;

type Props = {
  value?: boolean;
  toggleSwitch?: (on: boolean) => void;
  disabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
};

/** The owner answers a flip with a new `value`. */
export const MirunSwitch = ({ value = false, toggleSwitch, disabled = false, testID, accessibilityLabel }: Props) => (
  <MirunPressable
    role="switch"
    aria-checked={value}
    accessibilityLabel={accessibilityLabel}
    disabled={disabled}
    testID={testID}
    hitSlop={10}
    onPress={() => toggleSwitch?.(!value)}
    style={[
      styles.bar,
      { backgroundColor: value ? colors.teal : colors.collapsed_background, opacity: disabled ? 0.5 : 1 },
    ]}
  >
    <PressRoom width={WIDTH} height={25} />
    <View style={[styles.knob, value ? styles.on : null]} />
  </MirunPressable>
);

const styles = StyleSheet.create({
  bar: { width: WIDTH, height: 25, borderRadius: 25, paddingHorizontal: 2, justifyContent: 'center' },
  knob: {
    width: KNOB - 2,
    height: KNOB - 2,
    borderRadius: KNOB / 2,
    backgroundColor: colors.white,
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
  },
  on: { alignSelf: 'flex-end' },
});
