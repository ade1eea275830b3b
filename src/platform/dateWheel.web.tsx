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
  const shown = typed ?? textsOf(value);
  const read = ({ date, time }: typeof shown) => {
    const chosen = `${date}T${time}:00`;
    const tooEarly = minimum !== undefined && chosen.slice(0, 16) < minimum.slice(0, 16);
    return { chosen, tooEarly, meant: !tooEarly && time !== '' && isMeant(date) };
  };
  const change = (part: Partial<typeof shown>) => {
    const texts = { ...shown, ...(!isMeant(shown.date) && { date: textsOf(value).date }), ...part };
    setTyped(texts);
    const { chosen, meant } = read(texts);
    if (meant) onChange(chosen);
  };
  /** What was left unfinished goes back to the last value. */
  const leave = () => {
    const left = typed?.date && typed.time ? read(typed) : undefined;
    if (left?.tooEarly) onChange(left.chosen);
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
