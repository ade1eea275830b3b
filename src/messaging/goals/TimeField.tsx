/*
 * Shows the time of a video call as a field that opens a time picker. The parent owns the time;
 * only whether the picker is open is kept here. A new time reaches the parent through onChange
 * when the picker is done, while cancelling leaves the old one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ClockReading, formatReading } from '@/core/time/clockReading';
import { MirunTimePicker } from '@/ui/dates/MirunTimePicker';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

/** When to be reminded of a call. */
export function TimeField({ time, onChange }: { time: ClockReading; onChange: (time: ClockReading) => void }) {
  // Both ways out of the picker must set this back to false, or it would stay open.
  const [picking, setPicking] = useState(false);
  // Used for the visible text and the accessibility label, so that both tell the same time.
  const shown = formatReading(time, 'h:mm A');
  return (
    <View style={styles.part}>
      <MirunText style={textStyles.label}>Video call time</MirunText>
      <MirunPressable
        accessibilityLabel={`Video call time, ${shown}`}
        onPress={() => setPicking(true)}
        style={styles.field}
      >
        <MirunText type="medium" style={styles.text}>
          {shown}
        </MirunText>
        <MirunImage source={appImages.new_clock} style={styles.icon} />
      </MirunPressable>
      <MirunTimePicker
        visible={picking}
        timeOnly
        date={time}
        btnTitle="Save"
        onCancel={() => setPicking(false)}
        onDone={({ finalDate }) => {
          // The picker's result goes up as it is; the field shows it once the parent passes it
          // back as time.
          onChange(finalDate);
          setPicking(false);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: 8 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.light_ochre_5,
    backgroundColor: colors.white,
  },
  text: { ...textStyles.body, color: colors.gray_1 },
  icon: { width: 24, height: 24 },
});
