import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';

import { icons, type IconName } from '../theme/icons';
import { MirunImage } from './MirunImage';
import { MirunText } from './MirunText';
import { MirunPressable, pressRoom, PressRoom } from './pressables';
import { testId } from './testId';

type Props = {
  name: IconName;
  /** The glyph is half as large. */
  size?: number;
  width?: number;
  height?: number;
  borderRadius?: number;
  bgColor?: ColorValue;
  iconColor?: ColorValue;
  label?: string;
  disabled?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** What a screen reader says of an icon that can be pressed; the glyph's name without it. */
  accessibilityLabel?: string;
};

export function MirunIcon(props: Props) {
  const {
    name,
    size = 60,
    height = size,
    width = size,
    borderRadius = size / 2,
    bgColor,
    iconColor = '#fff',
    label,
    disabled,
    onPress,
    onLongPress,
  } = props;
  const box = [styles.box, { width, height, borderRadius, backgroundColor: bgColor }, props.style];
  const glyph = { width: size / 2, height: size / 2 };
  const content = (
    <>
      <MirunImage source={icons[name]} tintColor={iconColor} style={glyph} />
      {label ? <MirunText style={{ color: iconColor }}>{label}</MirunText> : null}
    </>
  );
  const id = testId(props.testID, 'imgIcon', name);
  // Without an own action the touch belongs to the row or button around the icon.
  if (!onPress && !onLongPress)
    return (
      <View style={box} testID={id}>
        {content}
      </View>
    );
  const [x, y] = pressRoom(width, height);
  return (
    <MirunPressable
      style={box}
      testID={id}
      hitSlop={{ left: x, right: x, top: y, bottom: y }}
      onPress={disabled ? undefined : onPress}
      onLongPress={onLongPress}
      role="button"
      aria-disabled={disabled}
      accessibilityLabel={props.accessibilityLabel ?? label ?? name.replaceAll('-', ' ')}
    >
      <PressRoom width={width} height={height} />
      {content}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
