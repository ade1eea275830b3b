import { StyleSheet } from 'react-native';

import { colors } from '../theme/colors';
import { MirunText } from './MirunText';
import { MirunPressable } from './pressables';

interface Props {
  text: string;
  /** One of several, or any of them. */
  role: 'radio' | 'checkbox';
  chosen: boolean;
  onPress: () => void;
}

/** An answer in a few words, beside others. */
export const ChoiceChip = ({ text, role, chosen, onPress }: Props) => (
  <MirunPressable
    role={role}
    aria-checked={chosen}
    onPress={onPress}
    style={[styles.chip, chosen ? styles.chosen : null]}
  >
    <MirunText type={chosen ? 'semibold' : 'regular'} style={styles.text}>
      {text}
    </MirunText>
  </MirunPressable>
);

const styles = StyleSheet.create({
  chip: {
    minHeight: 44,
    maxWidth: '100%',
    paddingHorizontal: 20,
    justifyContent: 'center',
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
  },
  chosen: { borderWidth: 2, paddingHorizontal: 19, borderColor: colors.teal, backgroundColor: colors.teal_8 },
  text: { fontSize: 16, lineHeight: 24, color: colors.winter_green_1 },
});
