import { memo, type ReactNode, type Ref } from 'react';
import { Pressable, StyleSheet, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { InsidePressable } from './MirunText';

type Props = Omit<PressableProps, 'style' | 'children'> & { style?: StyleProp<ViewStyle>; children?: ReactNode };

const roleOf = ({ role, accessibilityRole, onPress }: Props) =>
  role || accessibilityRole || !onPress ? undefined : ('button' as const);

type PressableAreaProps = Props & {
  innerRef?: Ref<View>;
  /** Phones read a press area as a single thing, and would not find the buttons in it. */
  holdsButtons?: boolean;
};

/** A press area that dims while it is held down. Without an action, keyboards and screen readers go on to what it holds. */
export const MirunPressable = memo(function MirunPressable({
  style,
  innerRef,
  holdsButtons = false,
  children,
  ...rest
}: PressableAreaProps) {
  const acts = Boolean(rest.onPress ?? rest.onLongPress);
  return (
    <Pressable
      role={roleOf(rest)}
      accessible={acts && !holdsButtons}
      tabIndex={acts ? undefined : -1}
      {...rest}
      ref={innerRef}
      style={({ pressed }) => [style, pressed && rest.onPress ? styles.pressed : null]}
    >
      <InsidePressable value={true}>{children}</InsidePressable>
    </Pressable>
  );
});

/** For backdrops and wrappers that take a touch without changing their look. */
export const PressableWithoutFeedback = memo(function PressableWithoutFeedback({ children, ...rest }: Props) {
  return (
    <Pressable android_disableSound {...rest}>
      {children}
    </Pressable>
  );
});

const MIN_PRESS_AREA = 44;

/**
 * Put it first into a small pressable: it reaches beyond the edges until the area is 44 wide and high.
 * Phones need `hitSlop` beside it, which the browser ignores.
 */
export function PressRoom({ width, height = width }: { width: number; height?: number }) {
  const [x, y] = pressRoom(width, height);
  return <View style={[styles.room, { left: -x, right: -x, top: -y, bottom: -y }]} />;
}

export const pressRoom = (width: number, height = width): [x: number, y: number] => [
  Math.max(0, (MIN_PRESS_AREA - width) / 2),
  Math.max(0, (MIN_PRESS_AREA - height) / 2),
];

const styles = StyleSheet.create({
  pressed: { opacity: 0.5 },
  room: { position: 'absolute' },
});
