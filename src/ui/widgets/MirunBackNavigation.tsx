import { View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { MirunIcon } from './MirunIcon';
import { testId } from './testId';
import { useSizeClass } from './useSizeClass';

type Props = {
  onPress?: () => void;
  visible?: boolean;
  id?: string;
  color?: ColorValue;
  iconColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

/** The close button of dialogs and full-screen editors; hidden it keeps its place. */
export function MirunBackNavigation({
  onPress,
  visible,
  id,
  color = 'transparent',
  iconColor = colors.heading,
  style,
}: Props) {
  const right = useSizeClass() === 'xs' ? 10 : 50;
  if (!onPress) return null;
  return (
    <View style={[{ minHeight: 60, paddingVertical: 10, paddingRight: right, alignItems: 'flex-end' }, style]}>
      {visible ? (
        <MirunIcon
          name="close"
          size={60}
          width={40}
          height={40}
          bgColor={color}
          iconColor={iconColor}
          onPress={onPress}
          testID={testId(id && `close_${id}`, 'close')}
          accessibilityLabel="Close"
        />
      ) : null}
    </View>
  );
}
