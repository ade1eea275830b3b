import { StyleSheet } from 'react-native';

import { CheckMark } from '../fields/MirunCheckbox';
import { colors } from '../theme/colors';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';

type Id = string | number;
type Props = {
  id: Id;
  name: string;
  subName?: string;
  selected?: boolean;
  onValueChange?: (id: Id, selected: boolean) => void;
};

/** A row that is a check box as a whole. */
export const CheckBoxItem = ({ id, name, subName, selected = false, onValueChange }: Props) => (
  <MirunPressable
    role="checkbox"
    aria-checked={selected}
    testID={`item_${id}`}
    onPress={() => onValueChange?.(id, !selected)}
    style={styles.row}
  >
    <MirunText style={[styles.text, styles.name]}>{name}</MirunText>
    {subName ? <MirunText style={styles.text}>{subName}</MirunText> : null}
    <CheckMark value={selected} width={24} height={24} size={48} />
  </MirunPressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    padding: 16,
    marginBottom: 5,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  text: { fontSize: 18, lineHeight: 26, color: colors.gray_2 },
  name: { flex: 1 },
});
