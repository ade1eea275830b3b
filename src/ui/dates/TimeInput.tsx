import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ClockReading, formatReading } from '@/core/time/clockReading';

import { ErrorText } from '../fields/ErrorText';
import { FieldLabel } from '../forms/AppFormField';
import { useShowInfo } from '../forms/useShowInfo';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { MirunTimePicker } from './MirunTimePicker';

interface FieldProps {
  label: string;
  /** The text to show. */
  time: string;
  onPress: () => void;
  wrong?: boolean;
  required?: boolean;
  /** An info button beside the label says whose zone it is. */
  info?: boolean;
}

function MirunTimeField({ label, time, onPress, wrong, required, info }: FieldProps) {
  const { showInfo } = useShowInfo();
  return (
    <View>
      <FieldLabel
        label={label}
        required={required}
        showInfo={info}
        onInfoPress={() => showInfo('All times are based on the time zone of the TV user.')}
      />
      <MirunPressable
        onPress={onPress}
        accessibilityLabel={`${label}, ${time}`}
        style={[styles.box, wrong ? styles.wrong : null]}
      >
        <MirunText type="medium" style={textStyles.body}>
          {time}
        </MirunText>
        <MirunIcon name="clock-outline" size={48} width={24} height={24} iconColor={colors.winter_green_5} />
      </MirunPressable>
    </View>
  );
}

interface InputProps {
  label: string;
  value: ClockReading | undefined;
  onPick: (time: ClockReading) => void;
  error?: string;
  /** What stands below the field. */
  hint?: string;
  info?: boolean;
  required?: boolean;
  /** What it says without a time. */
  empty?: string;
}

/** A time of day where the TVs stand, with its picker. */
export function TimeInput({
  label,
  value,
  onPick,
  error,
  hint,
  info,
  required = true,
  empty = 'Set a time',
}: InputProps) {
  const [picking, setPicking] = useState(false);
  return (
    <View style={styles.input}>
      <MirunTimeField
        label={label}
        time={formatReading(value, 'hh:mm A') || empty}
        onPress={() => setPicking(true)}
        wrong={Boolean(error)}
        required={required}
        info={info}
      />
      <ErrorText text={error} />
      {hint ? <MirunText style={textStyles.small}>{hint}</MirunText> : null}
      <MirunTimePicker
        visible={picking}
        timeOnly
        date={value}
        onDone={({ finalDate }) => {
          setPicking(false);
          onPick(finalDate);
        }}
        onCancel={() => setPicking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Two beside each other share the width.
  input: { gap: 8, width: '100%', flexShrink: 1 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.brownishgrey,
    backgroundColor: colors.white,
  },
  wrong: { borderWidth: 2, paddingHorizontal: 11, borderColor: colors.magenta_5 },
});
