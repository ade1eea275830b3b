import type { ComponentType } from 'react';
import type { ColorValue, ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  source?: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
  tintColor?: ColorValue;
  testID?: string;
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
};

/** Shows the whole picture inside its box, never cropped or stretched, and keeps it for the next time. */
export type Picture = ComponentType<PictureProps>;
