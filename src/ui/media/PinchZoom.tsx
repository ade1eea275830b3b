import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useAppSelector } from '@/core/store/appStore';

import { restingOffset } from './pinchZoom.logic';

type Props = {
  children: ReactNode;
  /** Pans within the content's own height, not the window's. */
  zoomWithinView?: boolean;
  onSingleTap?: () => void;
};

/** Two fingers zoom its content, one moves it. Gestures run beside the app's own thread: import this only in screens that zoom. */
export function PinchZoom({ children, zoomWithinView = false, onSingleTap }: Props) {
  const windowHeight = useAppSelector(({ layout }) => layout.height);
  const offset = { x: useSharedValue(0), y: useSharedValue(0) };
  const start = { x: useSharedValue(0), y: useSharedValue(0) };
  const scale = useSharedValue(1);
  const savedScale = useSharedValue(1);
  const width = useSharedValue(0);
  const height = useSharedValue(0);

  const rest = (value: SharedValue<number>, from: SharedValue<number>, content: number, area: number) => {
    'worklet';
    const end = restingOffset(value.get(), content, area, scale.get());
    if (end !== value.get()) value.set(withTiming(end));
    from.set(end);
  };
  const pan = Gesture.Pan()
    .averageTouches(true)
    .onUpdate(({ translationX, translationY }) => {
      offset.x.set(translationX + start.x.get());
      offset.y.set(translationY + start.y.get());
    })
    .onEnd(() => {
      rest(offset.x, start.x, width.get(), width.get());
      rest(offset.y, start.y, height.get(), zoomWithinView ? height.get() : windowHeight);
    });
  const pinch = Gesture.Pinch()
    .onUpdate((event) => scale.set(Math.max(1, savedScale.get() * event.scale)))
    .onEnd(() => savedScale.set(scale.get()));
  // Ends where a pan begins.
  const tap = Gesture.Tap()
    .maxDuration(250)
    .maxDistance(9)
    .onEnd(() => {
      if (onSingleTap) scheduleOnRN(onSingleTap);
    });

  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: offset.x.get() }, { translateY: offset.y.get() }, { scale: scale.get() }],
  }));
  return (
    <GestureHandlerRootView style={styles.root}>
      <GestureDetector gesture={Gesture.Simultaneous(pan, pinch, tap)}>
        <Animated.View style={moved}>
          <View
            onLayout={({ nativeEvent: { layout } }) => {
              width.set(layout.width);
              height.set(layout.height);
            }}
          >
            {children}
          </View>
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ root: { width: '100%' } });
