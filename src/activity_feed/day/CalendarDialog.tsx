/*
 * Lets the user pick a day from a calendar in which the days with events are marked. Moving to
 * another month changes the month state, which is also the key under which useAnswer asks for that
 * month's counts. Only marked days respond to a press, so none can be chosen until the counts have
 * arrived.
 */
import type { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { roomApi } from '@/core/api/roomApi';
import { useAnswer } from '@/core/http/useAnswer';
import { currentTimeInTimeZone, getTimeInTimeZone, getTimeInTimeZoneFromFormat } from '@/core/time/communityTime';
import { DateLib } from '@/core/time/dates';
import { MirunCalendarComponent } from '@/ui/dates/MirunCalendarComponent';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import type { FeedRoom } from '../useFeedRoom';

const DAY = 'yyyy-MM-dd';

/** Six weeks, as the calendar shows a month. */
function weeksAround(month: DateTime) {
  // Six days before the first cover the leading days of the grid whichever weekday a week starts
  // on. For March 2024 the range runs from February 24 to the end of April 6.
  const start = month.startOf('month').minus({ days: 6 });
  return { startDate: start.toISO() ?? '', endDate: start.plus({ days: 42 }).endOf('day').toISO() ?? '' };
}

interface Props {
  room: FeedRoom;
  earliest: DateTime;
  onClose: () => void;
  onSelect: (day: DateTime) => void;
}

/** Leads to any day on which something happened. */
export function CalendarDialog({ room, earliest, onClose, onSelect }: Props) {
  const [month, setMonth] = useState(() => currentTimeInTimeZone().toFormat(DAY));
  const { data: counts = {}, ...load } = useAnswer(
    () =>
      roomApi.getActivityFeedCount({
        residentId: room.residentId,
        subRoomId: room.roomId,
        ...weeksAround(getTimeInTimeZone(month)),
      }),
    month,
  );
  // The keys of the answer may lack leading zeros, while the calendar is given padded dates:
  // '2024-3-9' becomes '2024-03-09'. Each key counts as marked, whatever its number.
  const marked = Object.keys(counts).map((day) => [getTimeInTimeZoneFromFormat(day, 'yyyy-M-d').toFormat(DAY), true]);
  return (
    <MirunModal isVisible onBackdropPress={onClose} containerStyle={styles.box} accessibilityLabel="Choose a day">
      <MirunCalendarComponent
        dayComponent
        hideExtraDays={false}
        textDayHeaderFontSize={10}
        startDate={earliest.toFormat(DAY)}
        markedDates={Object.fromEntries(marked) as Record<string, boolean>}
        renderHeader={(shown) => (
          <View role="heading" aria-live="polite" style={styles.month}>
            <MirunText style={textStyles.strong}>{DateLib(shown).format('MMMM')}</MirunText>
            <MirunText style={textStyles.small}>{DateLib(shown).format('YYYY')}</MirunText>
          </View>
        )}
        handleMonthChange={({ dateString }) => setMonth(dateString)}
        dayPressHandler={({ date, marking }) => {
          // Unmarked days do nothing when pressed, since there is nothing to lead to.
          if (marking) onSelect(getTimeInTimeZone(date.dateString));
        }}
      />
      {load.failed ? <LoadState part load={load} failed="The days with events can’t be loaded." /> : null}
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  box: { width: 343 },
  month: { alignItems: 'center' },
});
