import { useState } from 'react';

import { openRecordSelector } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { dailyCheckInActions } from '@/core/store/dailyCheckIn';
import type { ClockReading } from '@/core/time/clockReading';
import { TimeInput } from '@/ui/dates/TimeInput';

import { CheckInStep } from './CheckInStep';
import { onDayOf, TOO_EARLY } from './setUp.logic';

const ZONE = 'Based on the time zone of the TV user.';

function useTime() {
  const [time, setTime] = useState<ClockReading>();
  const [error, setError] = useState('');
  const onPick = (picked: ClockReading) => {
    setError('');
    setTime(picked);
  };
  return { time, setError, input: { value: time, onPick, error, hint: ZONE } };
}

export function DailyCheckinStartTimeScreen() {
  const { time, setError, input } = useTime();
  const next = () => {
    if (!time) return setError('Please set a time.');
    // Nothing of an earlier set-up goes into this one: it may have been another resident's.
    const residentId = openRecordSelector(getState())?.id;
    dispatch(dailyCheckInActions.setDailyCheckIn({ residentId, start_time: time }));
    navigateTo('DAILY_CHECKIN_ALERT_TIME_SCREEN');
  };
  return (
    <CheckInStep
      heading="What time does your loved one normally start watching TV?"
      onNext={next}
      first
      untouched={!time}
    >
      <TimeInput label="Start time" {...input} />
    </CheckInStep>
  );
}

export function DailyCheckinAlertTimeScreen() {
  const { time, setError, input } = useTime();
  const next = () => {
    if (!time) return setError('Please set an alert time that is after the start time. ');
    const { start_time: start = time } = getState().dailyCheckIn.dailyCheckIn ?? {};
    // Midnight may have passed between the two steps.
    const alert_time = onDayOf(start, time);
    if (alert_time < onDayOf(start, start)) return setError(TOO_EARLY);
    dispatch(dailyCheckInActions.patchDailyCheckIn({ alert_time }));
    navigateTo('DAILY_CHECKIN_INCLUDE_PHOTO_SCREEN');
  };
  return (
    <CheckInStep heading="At what time would you be concerned if the TV remained off?" onNext={next}>
      <TimeInput label="Alert time" {...input} />
    </CheckInStep>
  );
}
