import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform, Pressable, Text, View } from 'react-native';

import type { DateWheel as DateWheelType } from './dateWheel.types';

/** The wheels know only moments. In this zone each clock reading is one; the phone's own skips an hour in spring. */
const timeZone = 'UTC';
const toDate = (reading: string) => new Date(`${reading}Z`);
const toReading = (date: Date) => `${date.toISOString().slice(0, 16)}:00`;

const Wheel: DateWheelType = ({ value, timeOnly, minimum, onChange, textStyle, testID }) => (
  <DateTimePicker
    value={toDate(value)}
    timeZoneName={timeZone}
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
          timeZoneName: timeZone,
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
        : field(
            'date',
            shown.toLocaleDateString(undefined, { year: 'numeric', month: 'short', day: 'numeric', timeZone }),
          )}
      {field('time', shown.toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit', timeZone }))}
    </View>
  );
};

export const DateWheel = Platform.OS === 'ios' ? Wheel : Fields;
