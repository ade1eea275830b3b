import { StyleSheet, View } from 'react-native';

import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';

interface Props {
  title: string;
  description?: string;
  selected: boolean;
  onPress: () => void;
}

/** One of a few ways, explained. */
export const RadioRow = ({ title, description, selected, onPress }: Props) => (
  <PressableWithoutFeedback onPress={onPress} accessible={false} tabIndex={-1} role="presentation" style={styles.row}>
    <MirunRadioButton selected={selected} accessibilityLabel={title} onPress={onPress} style={styles.circle} />
    <View style={styles.texts}>
      <MirunText style={textStyles.strong}>{title}</MirunText>
      {description ? <MirunText style={textStyles.body}>{description}</MirunText> : null}
    </View>
  </PressableWithoutFeedback>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, minHeight: 44, paddingVertical: 6 },
  // Level with the first line.
  circle: { alignSelf: 'flex-start', marginTop: 2 },
  texts: { flex: 1 },
});
