import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '../theme/colors';
import { MirunText } from './MirunText';
import { MirunPressable } from './pressables';

interface Props<Id extends string> {
  /** A `mark` stands beside the name. */
  tabs: readonly { id: Id; name: string; mark?: ReactNode }[];
  active: Id;
  onPress: (id: Id) => void;
}

/** The parts of one page, of which one is shown. */
export const Tabs = <Id extends string>({ tabs, active, onPress }: Props<Id>) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map(({ id, name, mark }) => (
      <MirunPressable
        key={id}
        role="tab"
        aria-selected={id === active}
        onPress={() => onPress(id)}
        style={[styles.tab, id === active ? styles.active : null]}
      >
        <MirunText type={id === active ? 'semibold' : 'medium'} style={styles.name}>
          {name}
        </MirunText>
        {mark}
      </MirunPressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: colors.light_ochre_7,
  },
  tab: {
    flexDirection: 'row',
    gap: 8,
    flexShrink: 1,
    minWidth: 88,
    paddingHorizontal: 8,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 3,
    borderBottomWidth: 3,
    borderColor: 'transparent',
  },
  active: { borderColor: colors.teal },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: colors.gray_1, textAlign: 'center' },
});
