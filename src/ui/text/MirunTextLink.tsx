import { memo } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { MirunText, type MirunTextProps } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';

type Props = Omit<MirunTextProps, 'onPress'> & { onPress?: () => void; containerStyle?: StyleProp<ViewStyle> };

/** A line of text that is a button, as tall as a finger. The caller gives its colour; `TextButton` has one. */
export const MirunTextLink = memo(function MirunTextLink({
  onPress,
  disabled,
  containerStyle,
  testID = '',
  style,
  ...rest
}: Props) {
  return (
    <MirunPressable
      testID={`txtLnk_${testID}`}
      onPress={() => onPress?.()}
      disabled={disabled ?? false}
      style={[styles.area, containerStyle]}
    >
      <MirunText type="semibold" {...rest} style={[styles.text, style]} />
    </MirunPressable>
  );
});

const styles = StyleSheet.create({
  // With the room that it takes, 16 free above and below the line.
  area: { minWidth: 44, minHeight: 44, marginVertical: 6, justifyContent: 'center' },
  text: { fontSize: 16, lineHeight: 24 },
});
