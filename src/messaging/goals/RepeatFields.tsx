/*
 * Shows the choices for how often a goal reminds, and the further fields that the marked choice
 * needs. It keeps no state: the form comes from the parent, and each press hands back a whole new
 * one. Days of the week go through withDay, which may change the repeat choice as well.
 */
import { StyleSheet, View } from 'react-native';

import { ChoiceCard } from '@/reminders/shared/ChoiceCard';
import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { textStyles } from '@/ui/theme/textStyles';
import { ChoiceChip } from '@/ui/widgets/ChoiceChip';
import { MirunText } from '@/ui/widgets/MirunText';

import { CurrentResidentTimeZone } from './CurrentResidentTimeZone';
import { type GoalForm, type Repeat, WEEKDAYS, withDay } from './goals.logic';

/**
 * The ids are the values of selectedRepeat, so a pressed row can be written into the form as it
 * is.
 */
const choices: { id: Repeat; name: string }[] = [
  { id: 'every_day', name: 'Every day' },
  { id: 'days_of_week', name: 'On days of the week' },
  { id: 'every_no_days', name: 'Every ____ days' },
  { id: 'dont_remind', name: "Don't remind me" },
];
/**
 * Runs from 2 to 28 days: index 0 gives 2, index 26 gives 28. One day is left out, as Every day
 * covers it. The ids are strings, like the form's every.
 */
const intervals = Array.from({ length: 27 }, (_, index) => ({ id: `${index + 2}`, name: `${index + 2} days` }));
const days = WEEKDAYS.map((name) => ({ id: name, name }));

/**
 * A change of the repeat choice spreads the old form, so days and interval picked earlier are
 * still there when the user comes back to them.
 */
interface Props {
  form: GoalForm;
  name: string;
  onChange: (form: GoalForm) => void;
}

/** How often to be reminded, and by whose clock. */
export const RepeatFields = ({ form, name, onChange }: Props) => (
  <>
    <ChoiceCard
      one
      rows={choices}
      marked={[{ id: form.selectedRepeat }]}
      onPress={({ id }) => onChange({ ...form, selectedRepeat: id })}
    />
    <CurrentResidentTimeZone resident_name={name} />
    {form.selectedRepeat === 'days_of_week' ? (
      <View style={styles.part}>
        <MirunText style={textStyles.label}>Select at least one day</MirunText>
        <View style={styles.chips}>
          {WEEKDAYS.map((day) => (
            <ChoiceChip
              key={day}
              text={day}
              role="checkbox"
              chosen={form.selectedDays.includes(day)}
              onPress={() => onChange(withDay(form, day))}
            />
          ))}
        </View>
      </View>
    ) : null}
    {form.selectedRepeat === 'every_no_days' ? (
      <View style={styles.part}>
        <MirunDropdown
          data={intervals}
          labelField="name"
          valueField="id"
          value={form.every}
          maxHeight={7 * 52}
          accessibilityLabel="Every"
          onChange={({ id }) => onChange({ ...form, every: id })}
        />
        <MirunText style={textStyles.label}>Starting on</MirunText>
        <MirunDropdown
          data={days}
          labelField="name"
          valueField="id"
          value={form.startingOn}
          accessibilityLabel="Starting on"
          onChange={({ id }) => onChange({ ...form, startingOn: id })}
        />
      </View>
    ) : null}
  </>
);

const styles = StyleSheet.create({
  part: { gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
