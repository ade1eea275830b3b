import type { ComponentType } from 'react';
import type { TextStyle } from 'react-native';

type DateWheelProps = {
  /** What a clock shows, such as "2026-03-08T02:30:00": a `Date` lacks the hour that this phone's clock skips. */
  value: string;
  /** Only the time of day. */
  timeOnly?: boolean;
  /** The earliest value offered. An earlier one may still be typed or chosen, and is reported. */
  minimum?: string;
  onChange: (value: string) => void;
  /** Of the words, and of the fields where the platform opens its own dialog from one. */
  textStyle: Pick<TextStyle, 'color' | 'fontFamily' | 'fontSize'>;
  fieldStyle: Pick<
    TextStyle,
    'borderColor' | 'borderWidth' | 'borderRadius' | 'backgroundColor' | 'height' | 'padding'
  >;
  testID?: string;
};

/** Picks a date and a time as the platform does: wheels, its own dialogs, or the browser's fields. */
export type DateWheel = ComponentType<DateWheelProps>;
