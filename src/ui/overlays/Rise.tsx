import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, Platform, type ViewProps } from 'react-native';

/** Fades its content in and lifts it a little, as popups and sheets open; who asked for less motion sees it fade only. */
export function Rise({ style, ...rest }: ViewProps) {
  const [shown] = useState(() => new Animated.Value(0));
  const [distance, setDistance] = useState(16);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then((reduced) => reduced && setDistance(0));
    Animated.timing(shown, {
      toValue: 1,
      duration: 200,
      easing: Easing.out(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [shown]);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  return <Animated.View {...rest} style={[style, { opacity: shown, transform: [{ translateY }] }]} />;
}
