/*
 * Tries out the time picker and two forms of the calendar around one chosen reading. The picker's
 * result sets the date, the month of that date places the marks in both calendars, and a pressed
 * day is written beside the date in the top line.
 */
import { useState } from 'react';

import { formatReading } from '@/core/time/clockReading';
import { readingNow } from '@/core/time/readingNow';
import { MirunCalendarComponent } from '@/ui/dates/MirunCalendarComponent';
import { MirunTimePicker } from '@/ui/dates/MirunTimePicker';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

const period = { color: colors.teal_8, textColor: colors.winter_green_3 };

/**
 * The two calendars report a press differently: with dayComponent the handler finds the day under
 * date, without it dateString is on the argument itself.
 */
export function DatesPage() {
  // Undefined means the picker is shut; otherwise the value tells which button opened it.
  const [open, setOpen] = useState<'time' | 'both'>();
  // The function is passed, not called, so React runs it for the first render only.
  const [date, setDate] = useState(readingNow);
  const [day, setDay] = useState('');
  const close = () => setOpen(undefined);
  // Year and month are the first seven characters: a reading that starts 2031-04-18 gives 2031-04,
  // so the first calendar marks 2031-04-05, 2031-04-06 and 2031-04-14. Picking a date in another
  // month moves the marks with it.
  const month = date.slice(0, 7);
  return (
    <>
      <MirunText style={textStyles.strong}>{`${formatReading(date, 'LLL')} ${day}`}</MirunText>
      <Sample title="Date and time">
        <MirunButton title="Date and Time" onPress={() => setOpen('both')} />
        <MirunButton title="Time Only" kind="second" onPress={() => setOpen('time')} />
      </Sample>
      <Sample title="Days with something in them">
        <MirunCalendarComponent
          dayComponent
          hideExtraDays={false}
          startDate={`${month}-03`}
          markedDates={{ [`${month}-05`]: true, [`${month}-06`]: true, [`${month}-14`]: true }}
          dayPressHandler={(pressed) => setDay(pressed.date.dateString)}
        />
      </Sample>
      <Sample title="A period">
        <MirunCalendarComponent
          markedDates={{
            [`${month}-09`]: { ...period, startingDay: true },
            [`${month}-10`]: period,
            [`${month}-11`]: { ...period, endingDay: true },
            [`${month}-20`]: { disabled: true },
          }}
          dayPressHandler={({ dateString }) => setDay(dateString)}
        />
      </Sample>
      <MirunTimePicker
        date={date}
        visible={open !== undefined}
        timeOnly={open === 'time'}
        onCancel={close}
        onClear={close}
        onDone={({ finalDate }) => {
          setDate(finalDate);
          close();
        }}
      />
    </>
  );
}
