import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type ColorValue } from 'react-native';

import { DateLib } from '@/core/time/dates';
import { useMinutes } from '@/core/time/useMinutes';

import { colors } from '../theme/colors';
import { MirunText } from '../widgets/MirunText';
import { Clipped, MirunPressable } from '../widgets/pressables';
import { monthWeeks, shiftMonth, toDay, type CalendarDay } from './monthGrid.logic';

/** How a day is marked; several days in a row make a period. */
export type DayMarking = {
  color?: string;
  textColor?: string;
  startingDay?: boolean;
  endingDay?: boolean;
  disabled?: boolean;
  disableTouchEvent?: boolean;
};
type PressedDay = { date: CalendarDay; state: '' | 'today' | 'disabled'; marking?: DayMarking | true };

type Props = {
  /** By "YYYY-MM-DD". */
  markedDates?: Record<string, DayMarking | boolean | null | undefined>;
  /** Days before it can't be pressed. */
  startDate?: string | Date | null;
  /** A day, "YYYY-MM-DD", in whose month it opens; else it is the present one. */
  opensOn?: string;
  handleMonthChange?: (month: CalendarDay) => void;
  onLeftArrowPress?: () => void;
  onRightArrowPress?: () => void;
  /** Draws the month's title from a date in that month. */
  renderHeader?: (month: Date) => ReactNode;
  hideExtraDays?: boolean;
  textSectionTitleColor?: ColorValue;
  textDayHeaderFontSize?: number;
} & (
  | { dayComponent?: false; dayPressHandler?: (day: CalendarDay) => void }
  /** Days as squares, marked ones filled. */
  | { dayComponent: true; dayPressHandler?: (day: PressedDay) => void }
);

const weekdays = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const dateOf = ({ year, month, day }: CalendarDay) => new Date(year, month - 1, day, 12);

/** A month with marked days. Only its arrows change the month. */
export function MirunCalendarComponent(props: Props) {
  const {
    markedDates = {},
    startDate,
    opensOn,
    renderHeader,
    hideExtraDays = true,
    textSectionTitleColor = colors.subheading,
    textDayHeaderFontSize = 16,
  } = props;
  const today = useMinutes().toFormat('yyyy-MM-dd');
  const [month, setMonth] = useState(() => toDay(opensOn ?? today));
  const earliest = startDate ? DateLib(startDate).format('YYYY-MM-DD') : '';

  const go = (by: number, then?: () => void) => {
    const next = shiftMonth(month, by);
    setMonth(next);
    props.handleMonthChange?.(next);
    then?.();
  };
  const press = (pressed: PressedDay) =>
    props.dayComponent ? props.dayPressHandler?.(pressed) : props.dayPressHandler?.(pressed.date);
  const cell = (day: CalendarDay) => {
    if (hideExtraDays && day.month !== month.month) return <View key={day.dateString} style={styles.cell} />;
    const marking = markedDates[day.dateString] || undefined;
    const blocked =
      day.dateString < earliest || (typeof marking === 'object' && (marking.disabled || marking.disableTouchEvent));
    const state = day.dateString < earliest ? 'disabled' : day.dateString === today ? 'today' : '';
    const Face = props.dayComponent ? SquareDay : PeriodDay;
    const chosen = Boolean(marking) && !blocked;
    return (
      <MirunPressable
        key={day.dateString}
        disabled={Boolean(blocked)}
        onPress={() => press({ date: day, state, marking })}
        accessibilityLabel={DateLib(dateOf(day)).format('MMMM D, YYYY')}
        aria-pressed={chosen}
        // Phones say it so.
        accessibilityState={{ selected: chosen }}
        aria-current={state === 'today' ? 'date' : undefined}
        style={[styles.cell, blocked ? styles.disabled : null]}
      >
        <Face day={day.day} today={day.dateString === today} marking={marking} />
      </MirunPressable>
    );
  };

  return (
    <View style={styles.calendar}>
      <View style={styles.top}>
        <Arrow text="<" label="Previous month" onPress={() => go(-1, props.onLeftArrowPress)} />
        {renderHeader?.(dateOf(month)) ?? (
          <MirunText type="semibold" role="heading" aria-live="polite" style={styles.title}>
            {DateLib(dateOf(month)).format('MMMM YYYY')}
          </MirunText>
        )}
        <Arrow text=">" label="Next month" onPress={() => go(1, props.onRightArrowPress)} />
      </View>
      <View style={styles.week}>
        {weekdays.map((name) => (
          <MirunText
            key={name}
            accessibilityLabel={name}
            style={[styles.weekday, { color: textSectionTitleColor, fontSize: textDayHeaderFontSize }]}
          >
            {name.slice(0, 3)}
          </MirunText>
        ))}
      </View>
      <Clipped value={true}>
        {monthWeeks(month).map((week) => (
          <View key={week[0]?.dateString} style={styles.week}>
            {week.map(cell)}
          </View>
        ))}
      </Clipped>
    </View>
  );
}

const Arrow = ({ text, label, onPress }: { text: string; label: string; onPress: () => void }) => (
  <MirunPressable style={styles.arrow} onPress={onPress} accessibilityLabel={label}>
    <MirunText type="semibold" style={styles.arrowText}>
      {text}
    </MirunText>
  </MirunPressable>
);

type FaceProps = { day: number; today: boolean; marking?: DayMarking | true };

const SquareDay = ({ day, today, marking }: FaceProps) => (
  <View style={[styles.square, today ? styles.today : null, marking ? styles.marked : null]}>
    <MirunText type="medium" style={{ fontSize: 14, color: marking ? colors.gray_1 : colors.gray_2 }}>
      {day}
    </MirunText>
  </View>
);

function PeriodDay({ day, today, marking }: FaceProps) {
  const { color, textColor, startingDay, endingDay }: DayMarking =
    marking === true ? { color: colors.teal_7, startingDay: true, endingDay: true } : (marking ?? {});
  return (
    <View
      style={[
        styles.period,
        { backgroundColor: color },
        startingDay ? styles.from : null,
        endingDay ? styles.to : null,
      ]}
    >
      <MirunText
        type={today ? 'semibold' : 'regular'}
        style={[styles.number, { color: textColor ?? (today ? colors.winter_green_5 : colors.heading) }]}
      >
        {day}
      </MirunText>
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { width: '100%' },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  title: { paddingVertical: 4, fontSize: 18, lineHeight: 26, color: colors.heading },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  arrowText: { fontSize: 24, lineHeight: 32, color: colors.teal },
  week: { flexDirection: 'row' },
  // Three letters rather stand out of a narrow column than break.
  weekday: { flex: 1, minWidth: 'auto', paddingVertical: 8, textAlign: 'center' },
  cell: { flex: 1, height: 46, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
  square: {
    width: '94%',
    maxWidth: 38,
    height: 38,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.light_ochre_5,
    backgroundColor: colors.white,
  },
  today: { borderWidth: 2, borderColor: colors.light_ochre_4 },
  marked: { backgroundColor: colors.teal_7 },
  period: { width: '100%', height: 36, alignItems: 'center', justifyContent: 'center' },
  from: { borderTopLeftRadius: 18, borderBottomLeftRadius: 18 },
  to: { borderTopRightRadius: 18, borderBottomRightRadius: 18 },
  number: { fontSize: 16, lineHeight: 24 },
});
