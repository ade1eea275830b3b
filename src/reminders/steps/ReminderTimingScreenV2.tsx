import { View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { AppForm } from '@/ui/forms/AppForm';
import { ChoiceField } from '@/ui/forms/ChoiceField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { isOnce } from '../draft/draft.logic';
import { step } from '../draft/step';
import { titleOf } from '../shared/titles';
import { DateTimeField } from './DateTimeField';
import { StepButtons } from './StepButtons';
import { useRepeatEnd } from './useRepeatEnd';

export const ReminderTimingScreenV2 = step(function ReminderTimingScreenV2({ draft, patch, steps, ofReview, leave }) {
  const { end, field: endField } = useRepeatEnd({ draft, patch });
  return (
    <Screen dark headerTitle={titleOf(draft)} onGoBack={leave}>
      <PageColumn width="form">
        <MirunText style={textStyles.section} role="heading">
          Determine the timing for your reminder.
        </MirunText>
        <AppForm initialValues={{}} onSubmit={() => {}}>
          <View>
            <DateTimeField
              name="startDateTime"
              label="Start Date and Time"
              required
              shown={draft.startDateTime}
              onPick={(startDateTime) => patch({ startDateTime })}
            />
            <MirunText style={textStyles.small}>
              Pick the date and time for the reminder to appear on your loved one&apos;s TV.
            </MirunText>
          </View>
          <View>
            <ChoiceField
              name="repeat"
              inputLabel="Repeat"
              text={draft.repeat}
              link="Change"
              onPress={() => navigateTo(steps.repeat)}
            />
            <MirunText style={textStyles.small}>
              Choose whether this is a one-time reminder or a recurring reminder.
            </MirunText>
          </View>
          <View>
            {endField({ link: end || isOnce(draft.repeat) ? undefined : 'Change' })}
            <MirunText style={textStyles.small}>
              If this reminder is recurring, you can set a date and time for the reminder to stop.
            </MirunText>
          </View>
        </AppForm>
        <StepButtons
          ofReview={ofReview}
          onNext={() => {
            patch({ repeatEndDateTime: end });
            navigateTo(steps.behaviors);
          }}
        />
      </PageColumn>
    </Screen>
  );
});
