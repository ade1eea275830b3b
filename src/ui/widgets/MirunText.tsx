import { createContext, memo, useContext } from 'react';
import { Text, type TextProps } from 'react-native';

import { fonts, type FontName } from '../theme/fonts';
import { testId } from './testId';

/** True inside a pressable: selectable text there would take the press. */
export const InsidePressable = createContext(false);

export type MirunTextProps = TextProps & { type?: FontName; userSelect?: boolean };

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
      style={[{ fontFamily: fonts[type] }, style]}
    >
      {children}
    </Text>
  );
});
