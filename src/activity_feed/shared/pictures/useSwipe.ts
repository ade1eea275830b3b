/*
 * Turns a sideways drag into a call of `previous` or `next`, and returns the animated style and
 * the touch handlers, which belong on the same view.
 */
import { useState } from 'react';
import { Animated, PanResponder } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';

const ENOUGH = 50;
const DURATION = 200;

const to = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: DURATION, useNativeDriver: false });

interface Ways {
  previous: (() => void) | undefined;
  next: (() => void) | undefined;
}

/** A swipe sends the picture away to the side; the one that comes in its place fades in. */
export function useSwipe({ previous, next }: Ways) {
  const width = useAppSelector(({ layout }) => layout.width);
  const [shift] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(1));
  const { panHandlers } = PanResponder.create({
    // Taps and mostly vertical drags are left to the buttons and to scrolling.
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy),
    onPanResponderRelease(_, { dx }) {
      // A drag of -60 means next, one of 60 previous; exactly 50 is not enough.
      const go = dx < -ENOUGH ? next : dx > ENOUGH ? previous : undefined;
      if (!go) return;
      to(shift, Math.sign(dx) * width).start(() => {
        go();
        // Brought back to the middle and hidden first, so that the new picture fades in in place.
        shift.setValue(0);
        opacity.setValue(0);
        to(opacity, 1).start();
      });
    },
  });
  return { motion: { opacity, transform: [{ translateX: shift }] }, panHandlers };
}
