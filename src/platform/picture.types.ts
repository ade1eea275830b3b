import type { ComponentType } from 'react';
import type { ColorValue, ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

type PictureProps = {
  source?: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
  tintColor?: ColorValue;
  /** Portraits fill their box, whatever is cut off. */
  fills?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
};

/** Shows the whole picture inside its box, never stretched, and keeps it for the next time. */
export type Picture = ComponentType<PictureProps>;
