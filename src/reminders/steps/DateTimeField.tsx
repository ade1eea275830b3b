import { useState } from 'react';

import { envConfig } from '@/core/config/envConfig';
import { type ClockReading, formatReading } from '@/core/time/clockReading';
import { MirunTimePicker } from '@/ui/dates/MirunTimePicker';
import { ChoiceField } from '@/ui/forms/ChoiceField';

interface Props {
  name: string;
  label: string;
  required?: boolean;
  shown: ClockReading | '';
  /** Where the picker starts, if not at what is shown. */
  from?: ClockReading | '';
  disabled?: boolean;
  onPick: (reading: ClockReading) => void;
  /** Offers "Never". */
  onClear?: () => void;
  onInfoPress?: () => void;
  errorText?: string;
  /** In place of the calendar. */
  link?: string;
}

export function DateTimeField({ label, shown, from = shown, onPick, onClear, ...field }: Props) {
  const [picking, setPicking] = useState(false);
  const close = () => setPicking(false);
  return (
    <>
      <ChoiceField
        {...field}
        inputLabel={label}
        showInputFieldInfo={Boolean(field.onInfoPress)}
        text={shown ? formatReading(shown, envConfig.reminderDateFormat) : 'Never'}
        onPress={() => setPicking(true)}
      />
      <MirunTimePicker
        date={from}
        visible={picking}
        onCancel={close}
        onClear={
          onClear &&
          (() => {
            close();
            onClear();
          })
        }
        onDone={({ finalDate }) => {
          close();
          onPick(finalDate);
        }}
      />
    </>
  );
}
