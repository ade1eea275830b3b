import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunPressable, PressRoom } from '../widgets/pressables';

type Props = {
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  /** Marked and locked. */
  isAdmin?: boolean;
  iconColor?: ColorValue;
  width?: number;
  height?: number;
  /** The glyph is half as large. */
  size?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
};

export function MirunCheckbox(props: Props) {
  const { value = false, onValueChange, isAdmin = false, width = 20, height = 20, size = 40, style, testID, accessibilityLabel } = props;
  const marked = value || isAdmin;
  const color = props.iconColor ?? (isAdmin ? colors.teal_6 : marked ? colors.teal : colors.light_ochre_7);
  return (
    <MirunPressable
      role="checkbox"
      aria-checked={marked}
      accessibilityLabel={accessibilityLabel}
      disabled={isAdmin}
      testID={testID}
      hitSlop={12}
      onPress={() => onValueChange?.(!value)}
      style={[{ width, height, opacity: isAdmin ? 0.5 : 1 }, style]}
    >
      <PressRoom width={width} height={height} />
      <MirunIcon name={marked ? 'checkbox-marked' : 'checkbox-blank-outline'} size={size} width={width} height={height} iconColor={color} />
    </MirunPressable>
  );
}
