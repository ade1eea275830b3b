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

type MarkProps = Pick<Props, 'value' | 'isAdmin' | 'iconColor' | 'width' | 'height' | 'size'>;

/** The box alone, for rows that are a check box as a whole. */
export function CheckMark({ value, isAdmin, iconColor, width = 20, height = 20, size = 40 }: MarkProps) {
  const marked = value || isAdmin;
  const color = iconColor ?? (isAdmin ? colors.teal_6 : marked ? colors.teal : colors.light_ochre_3);
  return (
    <MirunIcon
      name={marked ? 'checkbox-marked' : 'checkbox-blank-outline'}
      size={size}
      width={width}
      height={height}
      iconColor={color}
    />
  );
}

export function MirunCheckbox(props: Props) {
  const {
    value = false,
    onValueChange,
    isAdmin = false,
    width = 20,
    height = 20,
    style,
    testID,
    accessibilityLabel,
  } = props;
  return (
    <MirunPressable
      role="checkbox"
      aria-checked={value || isAdmin}
      accessibilityLabel={accessibilityLabel}
      disabled={isAdmin}
      testID={testID}
      hitSlop={12}
      onPress={() => onValueChange?.(!value)}
      style={[{ width, height, opacity: isAdmin ? 0.5 : 1 }, style]}
    >
      <PressRoom width={width} height={height} />
      <CheckMark {...props} />
    </MirunPressable>
  );
}
