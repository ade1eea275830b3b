import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Facility } from '@/core/records/community';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import type { ClockReading } from '@/core/time/clockReading';
import { readingNow } from '@/core/time/readingNow';
import { TimeInput } from '@/ui/dates/TimeInput';
import { LabelSwitchField } from '@/ui/fields/LabelSwitchField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

/** The record keeps "HH:mm". */
const timeOf = (reading: ClockReading) => reading.slice(11, 16);
const readingAt = (time: string) =>
  /^\d\d:\d\d/.test(time) ? `${readingNow().slice(0, 11)}${time.slice(0, 5)}:00` : undefined;

/** When residents are not disturbed. */
export function DndScreen() {
  const { goBack } = useNavigation();
  const facility = useAppSelector(({ navigation }) => navigation.facilityPrefs?.facility);
  const [now] = useState(() => timeOf(readingNow()));
  const [picked, setPicked] = useState<Partial<Pick<Facility, 'dnd_start' | 'dnd_end' | 'dnd_disabled'>>>({});
  const { dnd_start, dnd_end, dnd_disabled } = { ...facility, ...picked };
  const hours = { dnd_start: dnd_start ?? now, dnd_end: dnd_end ?? now, dnd_disabled: dnd_disabled === true };
  const save = () => {
    if (facility) dispatch(navigationActions.setFacilityPrefs({ facility: { ...facility, ...hours } }));
    goBack();
  };
  const on = !hours.dnd_disabled;
  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn width="form">
        <MirunHeading>Do not disturb</MirunHeading>
        <MirunText style={textStyles.body}>
          If DND is on, residents will not receive Video Calls or Notifications during these hours.
        </MirunText>
        <Card rows>
          <LabelSwitchField
            labelText={`DND ${on ? 'ON' : 'OFF'}`}
            value={on}
            onPress={() => setPicked({ ...picked, dnd_disabled: on })}
          />
        </Card>
        <TimeInput
          label="Start Time"
          value={readingAt(hours.dnd_start)}
          required={false}
          empty="Pick a Start Time"
          onPick={(reading) => setPicked({ ...picked, dnd_start: timeOf(reading) })}
        />
        <TimeInput
          label="End Time"
          value={readingAt(hours.dnd_end)}
          required={false}
          empty="Pick an End Time"
          onPick={(reading) => setPicked({ ...picked, dnd_end: timeOf(reading) })}
        />
        <View style={styles.buttons}>
          <MirunButton title="Save" onPress={save} />
          <MirunButton title="Cancel" kind="quiet" onPress={goBack} />
        </View>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 12 } });
