/*
 * Lets the user pick a range of days on a calendar where the ranges already in use are marked and
 * disabled. The first press sets the start, later ones set the end, and the range leaves through
 * onDone only when both are there. The choice lives in this component until then.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tellError } from '@/core/dialogs/tell';
import type { DateRange } from '@/core/store/communication';
import type { ClockReading } from '@/core/time/clockReading';
import { type DayMarking, MirunCalendarComponent } from '@/ui/dates/MirunCalendarComponent';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { dayOf, daysIn, isDateValid } from './range.logic';

const chosen: DayMarking = { color: colors.teal, textColor: colors.winter_green_1 };
const inUse: DayMarking = { color: colors.gray_7, textColor: colors.gray_2, disabled: true };

/**
 * Turns a range into one marking per day, keyed by the day, with the first and last flagged as its
 * ends. A range of a single day carries both flags.
 */
const marksOf = (range: DateRange, look: DayMarking) => {
  const days = daysIn(range);
  return days.map((day, index): [string, DayMarking] => [
    day,
    { ...look, startingDay: index === 0, endingDay: index === days.length - 1 },
  ]);
};

interface Props {
  startDate: ClockReading | null;
  endDate: ClockReading | null;
  disabledDates: readonly DateRange[];
  subHeading: string;
  onDone: (range: DateRange) => void;
}

/** Chooses a first and a last day around those that are in use. */
export function MirunCalender({ startDate, endDate, disabledDates, subHeading, onDone }: Props) {
  // The props only give the first values; from then on presses and Reset decide.
  const [start, setStart] = useState(startDate);
  const [end, setEnd] = useState(endDate);
  // Kept between renders, as the days in use don't change while the user presses around.
  const taken = useMemo(() => disabledDates.flatMap((range) => marksOf(range, inUse)), [disabledDates]);
  // With only a start chosen, the range begins and ends on that day, so the press shows at once.
  // These marks are merged after those in use and win where both name the same day.
  const selection = start ? marksOf({ startDate: start, endDate: end ?? start }, chosen) : [];

  function dayPressHandler(day: string) {
    // The calendar gives a bare day, such as 2030-05-03; it becomes 2030-05-03T00:00:00, a clock
    // reading without a zone.
    const pressed = `${day}T00:00:00`;
    // Once there is a start, each valid press moves the end and leaves the start alone; an invalid
    // one keeps the former end. Another start takes a Reset.
    if (!start) setStart(pressed);
    else if (isDateValid(start, pressed, disabledDates)) setEnd(pressed);
    else tellError('Some of the dates you have selected are not valid.', 'Invalid Dates Selected');
  }

  return (
    <Screen dark headerTitle="Select date range">
      <PageColumn width="form">
        <MirunText style={[textStyles.body, styles.centred]}>{subHeading}</MirunText>
        <MirunCalendarComponent
          markedDates={Object.fromEntries([...taken, ...selection])}
          startDate={start && dayOf(start)}
          opensOn={start ? dayOf(start) : undefined}
          dayPressHandler={({ dateString }) => dayPressHandler(dateString)}
        />
        <View style={styles.buttons}>
          {start && end ? (
            <MirunButton title="Done" onPress={() => onDone({ startDate: start, endDate: end })} />
          ) : null}
          {start ? (
            <MirunButton
              title="Reset"
              kind="quiet"
              onPress={() => {
                setStart(null);
                setEnd(null);
              }}
            />
          ) : null}
        </View>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ centred: { textAlign: 'center' }, buttons: { gap: 12 } });
