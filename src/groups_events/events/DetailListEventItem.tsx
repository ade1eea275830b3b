import { StyleSheet, View } from 'react-native';

import type { Reminder } from '@/core/records/reminders';
import { navigateTo } from '@/core/routes/navigateTo';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { TextButton } from '@/ui/widgets/TextButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { editEvent } from './editor/openEvent';
import { shortLabel, startText } from './events.logic';

/** A row of the list: when and what, which opens the event, and who comes. */
export function DetailListEventItem({ data: event }: { data: Reminder }) {
  const phone = useSizeClass() === 'xs';
  const start = startText(event);
  return (
    <>
      <View style={styles.row}>
        <MirunPressable
          style={styles.event}
          accessibilityLabel={[start, event.label].filter(Boolean).join(', ')}
          onPress={() => editEvent(event)}
        >
          <View style={[styles.texts, phone ? null : styles.beside]}>
            <MirunText
              style={[textStyles.strong, phone ? null : styles.start, event.disabled ? styles.disabled : null]}
            >
              {start}
            </MirunText>
            <MirunText style={[textStyles.body, styles.label]}>{shortLabel(event.label)}</MirunText>
          </View>
          <MirunIcon name="chevron-right" size={48} width={24} height={24} iconColor={colors.winter_green_5} />
        </MirunPressable>
        <TextButton
          title="Attendees"
          style={styles.attendees}
          onPress={() => navigateTo('EVENT_ATTENDEES', { reminder_id: event.id })}
        />
      </View>
      <ListItemSeparator />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16 },
  event: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
  texts: { flex: 1 },
  beside: { flexDirection: 'row', gap: 24 },
  // Wide enough for every time, so that the names stand below each other.
  start: { width: 136 },
  disabled: { color: colors.subheading },
  label: { color: colors.subheading },
  attendees: { alignSelf: 'center' },
});
