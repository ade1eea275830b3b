import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { MirunPressable, PressRoom } from '../widgets/pressables';

type Props = {
  selected?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  testId?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

export const MirunRadioButton = memo(function MirunRadioButton({
  selected = false,
  disabled = false,
  onPress,
  testId,
  style,
  accessibilityLabel,
}: Props) {
  const border = selected ? 5 : 1;
  return (
    <MirunPressable
      role="radio"
      aria-checked={selected}
      accessibilityLabel={accessibilityLabel}
      testID={testId}
      disabled={disabled}
      hitSlop={12}
      onPress={() => onPress?.()}
      style={[
        {
          width: 20,
          height: 20,
          borderRadius: 12,
          alignSelf: 'center',
          backgroundColor: colors.white,
          borderWidth: border,
          borderColor: disabled ? colors.browngrey : colors.teal,
        },
        style,
      ]}
    >
      <PressRoom width={20 - 2 * border} />
    </MirunPressable>
  );
});
