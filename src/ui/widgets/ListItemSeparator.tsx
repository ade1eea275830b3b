import { View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';

type Props = { color?: ColorValue; margin?: number; style?: StyleProp<ViewStyle> };

export const ListItemSeparator = ({ color = colors.light_ochre_7, margin = 0, style }: Props) => (
  <View style={[{ width: '100%', height: 1, backgroundColor: color, marginVertical: margin }, style]} />
);
