import { createContext, memo, useContext } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

import { fonts, type FontName } from '../theme/fonts';
import { testId } from './testId';

/** True inside a pressable: selectable text there would take the press. */
export const InsidePressable = createContext(false);

export type MirunTextProps = TextProps & { type?: FontName; userSelect?: boolean };

/** Browsers keep a text as wide as its longest word, also where it is to make room: a long name would cover what follows. */
function shrinking(style: TextProps['style']) {
  const { flex, flexShrink } = StyleSheet.flatten(style) ?? {};
  return flex || flexShrink ? { minWidth: 0 } : null;
}

export const MirunText = memo(function MirunText({
  type = 'regular',
  style,
  userSelect,
  testID,
  children,
  ...rest
}: MirunTextProps) {
  const pressable = useContext(InsidePressable);
  const ownId = typeof children === 'string' ? `txt_${children.replaceAll(' ', '_')}` : '';
  return (
    <Text
      allowFontScaling={false}
      {...rest}
      selectable={userSelect ?? !pressable}
      testID={testId(testID, ownId)}
      style={[{ fontFamily: fonts[type] }, shrinking(style), style]}
    >
      {children}
    </Text>
  );
});
