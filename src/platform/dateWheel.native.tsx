import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform, Pressable, Text, View } from 'react-native';

import type { DateWheel as DateWheelType } from './dateWheel.types';

const Wheel: DateWheelType = ({ value, timeOnly, minimum, onChange, textStyle, testID }) => (
  <DateTimePicker
    value={value}
    mode={timeOnly ? 'time' : 'datetime'}
    display="spinner"
    minimumDate={minimum}
    textColor={textStyle.color as string}
    onValueChange={(_, date) => onChange(date)}
    testID={testID}
  />
);

/** Android has dialogs instead of a wheel, one for the date and one for the time. */
const Fields: DateWheelType = ({ value, timeOnly, minimum, onChange, textStyle, fieldStyle, testID }) => {
  const field = (mode: 'date' | 'time', text: string) => (
    <Pressable
      testID={`${testID ?? 'dateWheel'}_${mode}`}
      accessibilityRole="button"
      accessibilityLabel={`${mode === 'date' ? 'Date' : 'Time'}, ${text}`}
      onPress={() =>
        DateTimePickerAndroid.open({
          value,
          mode,
          display: 'spinner',
          minimumDate: mode === 'date' ? minimum : undefined,
          onValueChange: (_, date) => onChange(date),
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
        : field('date', value.toLocaleDateString(undefined, { year: 'numeric', month: 'short', day: 'numeric' }))}
      {field('time', value.toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit' }))}
    </View>
  );
};

export const DateWheel = Platform.OS === 'ios' ? Wheel : Fields;
