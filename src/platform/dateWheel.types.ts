import type { ComponentType } from 'react';
import type { TextStyle } from 'react-native';

export type DateWheelProps = {
  value: Date;
  /** Only the time of day. */
  timeOnly?: boolean;
  /** The earliest value offered. An earlier one may still be typed or chosen, and is reported. */
  minimum?: Date;
  onChange: (value: Date) => void;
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
