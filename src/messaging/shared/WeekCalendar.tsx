import { StyleSheet, View } from 'react-native';

import { useMinutes } from '@/core/time/useMinutes';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';
import { Clipped, MirunPressable } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

interface Props {
  /** As "yyyy-MM-dd". */
  markedDates: readonly string[];
  onDayPress: (press: { day: string; marked: boolean }) => void;
}

/** The past seven days, with today at the end. */
export function WeekCalendar({ markedDates, onDayPress }: Props) {
  const phone = useSizeClass() === 'xs';
  const today = useMinutes();
  return (
    <View style={[styles.week, phone ? styles.centred : null]}>
      <Clipped value={true}>
        {[6, 5, 4, 3, 2, 1, 0].map((daysAgo) => {
          const date = today.minus({ days: daysAgo });
          const day = date.toFormat('yyyy-MM-dd');
          const marked = markedDates.includes(day);
          return (
            <MirunPressable
              key={day}
              accessibilityLabel={`${date.toFormat('cccc, MMMM d')}${marked ? ', in touch' : ''}`}
              onPress={() => onDayPress({ day, marked })}
              style={styles.day}
            >
              <MirunText style={styles.name}>{date.toFormat('ccc')}</MirunText>
              <View style={[styles.cell, marked ? styles.marked : null, daysAgo === 0 ? styles.today : null]}>
                <MirunText type="medium" style={styles.number}>
                  {date.day}
                </MirunText>
              </View>
            </MirunPressable>
          );
        })}
      </Clipped>
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', gap: 2 },
  centred: { justifyContent: 'center' },
  day: { flex: 1, maxWidth: 56, alignItems: 'center', gap: 2 },
  name: { ...textStyles.small, color: colors.gray_2 },
  cell: {
    width: '100%',
    maxWidth: 40,
    height: 40,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.light_ochre_5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  marked: { backgroundColor: colors.teal_7, borderColor: colors.teal_7 },
  today: { borderWidth: 2, borderColor: colors.gray_4 },
  number: { fontSize: 16, lineHeight: 24, color: colors.heading },
});
