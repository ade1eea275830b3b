import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { reminderFrequenctItems, reminderRepeatItems } from '@/core/config/options';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { step } from '../draft/step';
import { ChoiceScreen } from '../parts/ChoiceScreen';
import { ChoiceCard } from '../shared/ChoiceCard';

const WEEK = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'].map((day) => ({
  id: day,
  name: day,
}));

export const RepeatScreenV2 = step(function RepeatScreenV2({ draft, patch, steps, back }) {
  const navigation = useNavigation();
  return (
    <ChoiceScreen
      title="Repeat"
      rows={reminderRepeatItems}
      marked={reminderRepeatItems.filter(({ name }) => name === draft.repeat)}
      onPress={({ id, name }) => {
        patch({ repeat: name });
        if (id === 'custom') navigation.dispatch(StackActions.replace(routeNames[steps.customRepeat]));
        else back();
      }}
    />
  );
});

export const CustomFreqScreenV2 = step(function CustomFreqScreenV2({ draft, patch, back }) {
  return (
    <ChoiceScreen
      title="Frequency"
      rows={reminderFrequenctItems}
      marked={[{ id: draft.frequency }]}
      onPress={({ id }) => {
        patch({ frequency: id });
        back();
      }}
    />
  );
});

/** Every so many days, or on these days of every so many weeks. */
export const CustomSelectScreenV2 = step(function CustomSelectScreenV2({ draft, patch, steps, back }) {
  const [every, setEvery] = useState(draft.every);
  const [days, setDays] = useState(draft.repeatDays);
  return (
    <Screen dark>
      <PageColumn width="form">
        <MirunText style={textStyles.section} role="heading">
          Custom
        </MirunText>
        <LabelLinkField labelText="Frequency" linkText={draft.frequency} onPress={() => navigateTo(steps.frequency)} />
        <AppForm initialValues={{ every }} onSubmit={() => {}}>
          <AppFormField
            name="every"
            inputLabel="Every"
            value={every}
            placeholder="Enter a number(0-999)"
            maxLength={3}
            inputMode="numeric"
            onChangeText={(typed) => setEvery(typed.replace(/\D/g, ''))}
          />
        </AppForm>
        {draft.frequency === 'Weekly' ? (
          <>
            <MirunText style={textStyles.body}>Click on a weekday to select / unselect</MirunText>
            <ChoiceCard
              label="Weekdays"
              rows={WEEK}
              marked={days}
              onPress={({ id }, wasMarked) =>
                setDays(wasMarked ? days.filter((day) => day.id !== id) : [...days, { id }])
              }
            />
          </>
        ) : null}
        <MirunButton
          title="Set Frequency"
          onPress={() => {
            patch({ every, repeatDays: days });
            back();
          }}
        />
      </PageColumn>
    </Screen>
  );
});
