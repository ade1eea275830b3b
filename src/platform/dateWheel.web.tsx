import { useState, type CSSProperties } from 'react';

import type { DateWheel as DateWheelType } from './dateWheel.types';

const LATEST = '2099-12-31';
/** Who types on towards the time makes 2607 of the year 2026. */
const isMeant = (date: string) => date > '1900' && date <= LATEST;

const textsOf = (reading: string) => ({ date: reading.slice(0, 10), time: reading.slice(11, 16) });

export const DateWheel: DateWheelType = ({
  value,
  timeOnly,
  minimum,
  onChange,
  textStyle,
  fieldStyle,
  testID = 'dateWheel',
}) => {
  // Someone who types passes through "0002" and past days on the way to a date: what can't be meant waits until they leave.
  const [typed, setTyped] = useState<ReturnType<typeof textsOf>>();
  const last = textsOf(value);
  const shown = typed ?? last;
  const isEarly = (chosen: string) => minimum !== undefined && chosen.slice(0, 16) < minimum.slice(0, 16);
  /** "27" is 2027. Another year that can't be meant is the last one; what was emptied stays as it was. */
  const finish = (left: typeof shown) => {
    const date = left.date.replace(/^00(?=2[1-9]|[3-9])/, '20');
    return {
      date: isMeant(date) ? date : date ? last.date.slice(0, 4) + date.slice(-6) : last.date,
      time: left.time || last.time,
    };
  };
  const report = ({ date, time }: typeof shown, early: boolean) => {
    const chosen = `${date}T${time}:00`;
    if (isMeant(date) && time && (early || !isEarly(chosen))) onChange(chosen);
  };
  const change = (part: Partial<typeof shown>) => {
    const texts = part.time === undefined ? { ...shown, ...part } : { date: finish(shown).date, time: part.time };
    setTyped(texts);
    report(texts, false);
  };
  const leave = () => {
    if (typed) report(finish(typed), true);
    setTyped(undefined);
  };
  const style = {
    ...fieldStyle,
    ...textStyle,
    borderStyle: 'solid',
    boxSizing: 'border-box',
    minWidth: 0,
  } as CSSProperties;
  const field = (type: 'date' | 'time') => (
    <input
      type={type}
      aria-label={type === 'date' ? 'Date' : 'Time'}
      data-testid={`${testID}_${type}`}
      // What the digits need beside the browser's icon.
      style={{ ...style, flex: type === 'date' ? '1 1 170px' : '1 1 150px' }}
      value={shown[type]}
      min={type === 'date' && minimum ? textsOf(minimum).date : undefined}
      max={type === 'date' ? LATEST : undefined}
      onChange={({ target }) => change({ [type]: target.value })}
    />
  );
  return (
    <div
      style={{ display: 'flex', flexWrap: 'wrap', gap: 12 }}
      onBlur={({ currentTarget, relatedTarget }) => currentTarget.contains(relatedTarget) || leave()}
    >
      {timeOnly ? null : field('date')}
      {field('time')}
    </div>
  );
};
