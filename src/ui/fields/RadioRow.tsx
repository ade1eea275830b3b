import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';

interface Props {
  title: string;
  description?: string;
  selected: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** Beside the words. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One of several choices, a radio button as a whole. */
export const RadioRow = ({ title, description, selected, disabled = false, onPress, children, style }: Props) => (
  <MirunPressable
    role="radio"
    aria-checked={selected}
    accessibilityLabel={title}
    disabled={disabled}
    onPress={onPress}
    style={[styles.row, disabled ? styles.disabled : null, style]}
  >
    <View style={[styles.mark, selected ? styles.marked : null]} />
    <View style={styles.words}>
      <MirunText style={description ? textStyles.strong : textStyles.body}>{title}</MirunText>
      {description ? <MirunText style={textStyles.small}>{description}</MirunText> : null}
    </View>
    {children}
  </MirunPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 8 },
  disabled: { opacity: 0.6 },
  mark: { width: 20, height: 20, borderRadius: 10, borderWidth: 1, borderColor: colors.teal },
  marked: { borderWidth: 5 },
  words: { flex: 1 },
});
