import { Fragment, type ReactElement } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';

import type { Reminder } from '@/core/records/reminders';
import { useColumnMargin } from '@/ui/frames/PageColumn';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import type { SectionType } from './list.logic';

export interface ReminderSection {
  type: SectionType;
  data: Reminder[];
  /** Over the rows. Expired ones that have none stand under a divider. */
  header?: ReactElement;
  /** Where there are no rows. */
  empty?: ReactElement;
}

interface Props {
  sections: ReminderSection[];
  header?: ReactElement;
  renderItem: (reminder: Reminder, section: SectionType) => ReactElement;
}

const Expired = () => (
  <View style={styles.divider}>
    <View style={styles.rule} />
    <MirunText style={textStyles.label}>Expired reminders</MirunText>
    <View style={styles.rule} />
  </View>
);

/** Reminders that come, then those that won't come again. */
export function ReminderList({ sections, header, renderItem }: Props) {
  const margin = useColumnMargin();
  return (
    <SectionList<Reminder, ReminderSection>
      sections={sections}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, section }) => <View style={styles.row}>{renderItem(item, section.type)}</View>}
      renderSectionHeader={({ section }) => section.header ?? (section.data.length ? <Expired /> : <Fragment />)}
      renderSectionFooter={({ section }) => section.empty ?? <Fragment />}
      ListHeaderComponent={header}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={{ paddingHorizontal: margin, paddingVertical: 16 }}
      initialNumToRender={12}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingBottom: 12 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  rule: { flex: 1, height: 1, backgroundColor: colors.light_ochre_5 },
});
