import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform, Pressable, Text, View } from 'react-native';

import type { DateWheel as DateWheelType } from './dateWheel.types';

/** The phone's wheels know only its own clock. */
const toDate = (reading: string) => new Date(reading);
const twoDigits = (value: number) => String(value).padStart(2, '0');
const toReading = (date: Date) =>
  `${[date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-')}T${[
    date.getHours(),
    date.getMinutes(),
    0,
  ]
    .map(twoDigits)
    .join(':')}`;

const Wheel: DateWheelType = ({ value, timeOnly, minimum, onChange, textStyle, testID }) => (
  <DateTimePicker
    value={toDate(value)}
    mode={timeOnly ? 'time' : 'datetime'}
    display="spinner"
    minimumDate={minimum === undefined ? undefined : toDate(minimum)}
    textColor={textStyle.color as string}
    onValueChange={(_, date) => onChange(toReading(date))}
    testID={testID}
  />
);

/** Android has dialogs instead of a wheel, one for the date and one for the time. */
const Fields: DateWheelType = ({ value, timeOnly, minimum, onChange, textStyle, fieldStyle, testID }) => {
  const shown = toDate(value);
  const field = (mode: 'date' | 'time', text: string) => (
    <Pressable
      testID={`${testID ?? 'dateWheel'}_${mode}`}
      accessibilityRole="button"
      accessibilityLabel={`${mode === 'date' ? 'Date' : 'Time'}, ${text}`}
      onPress={() =>
        DateTimePickerAndroid.open({
          value: shown,
          mode,
          display: 'spinner',
          minimumDate: mode === 'date' && minimum ? toDate(minimum) : undefined,
          onValueChange: (_, date) => onChange(toReading(date)),
        })
      }
      style={[fieldStyle, { flex: 1, justifyContent: 'center', alignItems: 'center' }]}
    >
      <Text style={textStyle}>{text}</Text>
    </Pressable>
  );
  return (
    <View style={{ flexDirection: 'row', gap: 12 }}>
      {timeOnly
        ? null
        : field('date', shown.toLocaleDateString(undefined, { year: 'numeric', month: 'short', day: 'numeric' }))}
      {field('time', shown.toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit' }))}
    </View>
  );
};

export const DateWheel = Platform.OS === 'ios' ? Wheel : Fields;
