import { StyleSheet } from 'react-native';

import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

/** Words that lead somewhere. As tall as a finger, while the lines around it stay close. */
export const TextButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <MirunPressable onPress={onPress} style={styles.area}>
    <MirunText style={textStyles.link}>{title}</MirunText>
  </MirunPressable>
);

const styles = StyleSheet.create({
  area: { alignSelf: 'flex-start', minHeight: 44, marginVertical: -6, justifyContent: 'center' },
});
