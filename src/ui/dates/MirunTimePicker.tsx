import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { log } from '@/core/logging/log';
import { type ClockReading, formatReading } from '@/core/time/clockReading';
import { readingNow } from '@/core/time/readingNow';
import { DateWheel } from '@/platform/dateWheel';

import { ErrorText } from '../fields/ErrorText';
import { MirunBottomSheet } from '../popups/MirunBottomSheet';
import { colors } from '../theme/colors';
import { fonts } from '../theme/fonts';
import { MirunButton } from '../widgets/MirunButton';

/** `finalTime` is the same in words. */
type PickedTime = { finalDate: ClockReading; finalTime: string };

type Props = {
  /** Where it starts; without it, at the time of its opening. */
  date?: ClockReading | '';
  visible?: boolean;
  timeOnly?: boolean;
  btnTitle?: string;
  /** Without it the sheet has no buttons. */
  onDone?: (picked: PickedTime) => void;
  /** Offers "Never". */
  onClear?: () => void;
  onCancel?: () => void;
  onChange?: (picked: PickedTime) => void;
  testID?: string;
};

const picked = (finalDate: ClockReading): PickedTime => ({
  finalDate,
  finalTime: formatReading(finalDate, envConfig.reminderDateFormat),
});

/** A sheet that picks a date and time, or a time of day. Its owner hides it. */
export const MirunTimePicker = ({ visible, ...props }: Props) => (
  <MirunBottomSheet
    isVisible={visible}
    onBackdropPress={props.onCancel}
    accessibilityLabel={props.timeOnly ? 'Choose a time' : 'Choose a date and time'}
  >
    <InlineTimePicker {...props} />
  </MirunBottomSheet>
);

/** The same as part of a page. */
export function InlineTimePicker({
  date: given,
  timeOnly,
  btnTitle = 'Save',
  onDone,
  onClear,
  onCancel,
  onChange,
  testID,
}: Omit<Props, 'visible'>) {
  const [opened] = useState(readingNow);
  const date = given || opened;
  const [shown, setShown] = useState({ from: date, value: date, past: false });
  // A new date of the owner's moves the wheel.
  if (shown.from !== date) setShown({ from: date, value: date, past: false });
  const minimum = !timeOnly && runtime.env === 'prod' ? readingNow() : undefined;

  const change = (value: ClockReading) => {
    // Not every platform's picker keeps to the earliest time.
    const past = minimum !== undefined && value.slice(0, 16) < readingNow().slice(0, 16);
    setShown({ from: date, value, past });
    if (!past) onChange?.(picked(value));
  };
  const done = () => {
    const result = picked(shown.value);
    log.debug(result.finalTime);
    onDone?.(result);
  };
  return (
    <>
      <DateWheel
        value={shown.value}
        timeOnly={timeOnly}
        minimum={minimum}
        onChange={change}
        textStyle={styles.text}
        fieldStyle={styles.field}
        testID={testID}
      />
      {shown.past ? (
        <View style={styles.error}>
          <ErrorText text="This time has passed. Please choose a later one, in the TV’s time zone." />
        </View>
      ) : null}
      {onDone ? (
        <View style={styles.buttons}>
          <MirunButton title={btnTitle} style={styles.button} disabled={shown.past} onPress={done} />
          {onClear ? (
            <MirunButton title={'Set to "Never"'} kind="second" style={styles.button} onPress={onClear} />
          ) : null}
          <MirunButton title="Cancel" kind="quiet" style={styles.button} onPress={onCancel} />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  text: { color: colors.heading, fontFamily: fonts.medium, fontSize: 18 },
  field: {
    height: 56,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: colors.brownishgrey,
    backgroundColor: colors.white,
  },
  error: { marginTop: 8 },
  buttons: { marginTop: 32, gap: 8, alignItems: 'center' },
  button: { width: 311, maxWidth: '100%', alignSelf: 'center' },
});
