import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';
import { Vibration } from 'react-native';

export const haptics = {
  /** A light tap under the finger; where the phone has none, it hums. */
  tap: () => void impactAsync(ImpactFeedbackStyle.Light).catch(() => Vibration.vibrate(10)),
};
