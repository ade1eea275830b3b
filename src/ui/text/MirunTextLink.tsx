import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { MirunText, type MirunTextProps } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';

type Props = Omit<MirunTextProps, 'onPress'> & { onPress?: () => void; containerStyle?: StyleProp<ViewStyle> };

/** A line of text that is a button. The caller gives its colour. */
export const MirunTextLink = memo(function MirunTextLink({ onPress, disabled, containerStyle, testID = '', style, ...rest }: Props) {
  return (
    <MirunPressable testID={`txtLnk_${testID}`} onPress={() => onPress?.()} disabled={disabled ?? false} style={[{ marginVertical: 16 }, containerStyle]}>
      <MirunText type="semibold" {...rest} style={[{ fontSize: 16, lineHeight: 24 }, style]} />
    </MirunPressable>
  );
});
