import { createContext, memo, type ReactNode, type Ref, useContext } from 'react';
import { Pressable, StyleSheet, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { InsidePressable } from './MirunText';

/** True where an edge or a neighbour covers what reaches beyond a pressable: browsers draw the ring of the focus within it. */
export const Clipped = createContext(false);
const ringInside = { dataSet: { ring: 'inside' } };

type Props = Omit<PressableProps, 'style' | 'children'> & { style?: StyleProp<ViewStyle>; children?: ReactNode };

const roleOf = ({ role, accessibilityRole, onPress }: Props) =>
  role || accessibilityRole || !onPress ? undefined : ('button' as const);

type PressableAreaProps = Props & {
  innerRef?: Ref<View>;
  /** The area lies around further buttons or fields. It needs an `accessibilityLabel` then. */
  holdsButtons?: boolean;
};

/**
 * A press area that dims while it is held down. Without an action, keyboards and screen readers go on to what it holds.
 * One that holds buttons is for fingers alone: for everybody else a button of its own lies behind them, since a button
 * inside another can't be reached.
 */
export const MirunPressable = memo(function MirunPressable({
  style,
  innerRef,
  holdsButtons = false,
  children,
  ...rest
}: PressableAreaProps) {
  const acts = Boolean(rest.onPress ?? rest.onLongPress);
  const look = ({ pressed }: { pressed: boolean }) => [style, pressed && rest.onPress ? styles.pressed : null];
  const clipped = useContext(Clipped);
  const ring = clipped ? ringInside : null;
  const inside = clipped ? <Clipped value={false}>{children}</Clipped> : children;
  const content = <InsidePressable value={true}>{inside}</InsidePressable>;
  if (acts && holdsButtons) {
    const { onPress, onLongPress, disabled, testID, hitSlop, ...said } = rest;
    const touch = { onPress, onLongPress, disabled };
    return (
      <Pressable
        {...touch}
        testID={testID}
        hitSlop={hitSlop}
        accessible={false}
        tabIndex={-1}
        ref={innerRef}
        style={look}
      >
        <Pressable role={roleOf(rest)} {...said} {...touch} {...ring} style={StyleSheet.absoluteFill} />
        {content}
      </Pressable>
    );
  }
  return (
    <Pressable
      role={roleOf(rest)}
      accessible={acts}
      tabIndex={acts ? undefined : -1}
      {...rest}
      {...ring}
      ref={innerRef}
      style={look}
    >
      {content}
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
