import type { CSSProperties } from 'react';

import type { DateWheel as DateWheelType } from './dateWheel.types';

const twoDigits = (value: number) => String(value).padStart(2, '0');
const dateText = (date: Date) => [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
const timeText = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;

export const DateWheel: DateWheelType = ({ value, timeOnly, minimum, onChange, textStyle, fieldStyle, testID = 'dateWheel' }) => {
  const style = { ...fieldStyle, ...textStyle, borderStyle: 'solid', boxSizing: 'border-box', flex: '1 1 150px', minWidth: 0 } as CSSProperties;
  // An emptied field has no value; the last one stays until there is a new one.
  const change = (date: string, time: string) => {
    const next = new Date(`${date}T${time}`);
    if (!Number.isNaN(next.getTime())) onChange(minimum && next < minimum ? minimum : next);
  };
  return (
    <div style={{ display: 'flex', flexWrap: 'wrap', gap: 12 }}>
      {timeOnly ? null : (
        <input
          type="date"
          aria-label="Date"
          data-testid={`${testID}_date`}
          style={style}
          value={dateText(value)}
          min={minimum && dateText(minimum)}
          onChange={({ target }) => change(target.value, timeText(value))}
        />
      )}
      <input
        type="time"
        aria-label="Time"
        data-testid={`${testID}_time`}
        style={style}
        value={timeText(value)}
        onChange={({ target }) => change(dateText(value), target.value)}
      />
    </div>
  );
};
