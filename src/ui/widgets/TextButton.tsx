import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { textStyles } from '../theme/textStyles';
import { MirunText } from './MirunText';
import { MirunPressable } from './pressables';

/** Words that lead somewhere. As tall as a finger, while the lines around it stay close. */
export const TextButton = ({ title, onPress, style }: { title: string; onPress: () => void; style?: StyleProp<ViewStyle> }) => (
  <MirunPressable onPress={onPress} style={[styles.area, style]}>
    <MirunText style={textStyles.link}>{title}</MirunText>
  </MirunPressable>
);

const styles = StyleSheet.create({
  area: { alignSelf: 'flex-start', minHeight: 44, marginVertical: -6, justifyContent: 'center' },
});
