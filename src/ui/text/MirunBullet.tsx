import { View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';

/** The dot before a line that the caller lays out itself. */
export const MirunBullet = ({ color = colors.gray_3, style }: { color?: ColorValue; style?: StyleProp<ViewStyle> }) => (
  <View
    style={[
      { width: 6, height: 6, borderRadius: 3, marginHorizontal: 10, marginTop: 8, backgroundColor: color },
      style,
    ]}
  />
);
