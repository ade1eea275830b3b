import { useState } from 'react';

import { autoDismissOptions } from '@/core/config/options';
import { navigateTo } from '@/core/routes/navigateTo';
import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunText } from '@/ui/widgets/MirunText';

import { step } from '../draft/step';
import { RadioRow } from '../parts/RadioRow';
import { titleOf } from '../shared/titles';
import { StepButtons } from './StepButtons';

const ways = [
  {
    title: 'No',
    dismissed: false,
    description: 'The reminder should remain until the remote control is used to dismiss it.',
  },
  {
    title: 'Yes',
    dismissed: true,
    description: 'The reminder should be dismissed after a period of time has passed.',
  },
];
const byDefault = autoDismissOptions.find(({ id }) => id === '120')!.name;

/** Whether the card leaves the TV by itself. */
export const ReminderAutoDismissScreenV2 = step(function ReminderAutoDismissScreenV2(props) {
  const { draft, patch, steps, ofReview, leave, back } = props;
  const [autoDismiss, setAutoDismiss] = useState(draft.autoDismiss);
  const [chosen, setChosen] = useState<string>();
  const time = chosen ?? (draft.autoDismissTime || byDefault);

  const next = () => {
    patch(autoDismiss ? { autoDismiss, autoDismissTime: time } : { autoDismiss });
    if (ofReview) back();
    else navigateTo(steps.review);
  };
  return (
    <Screen dark headerTitle={titleOf(draft)} onGoBack={leave}>
      <PageColumn width="form">
        <MirunText style={textStyles.section} role="heading">
          Auto Dismiss
        </MirunText>
        <MirunText style={textStyles.body}>
          Do you want this reminder to automatically be dismissed after a period of time has passed?
        </MirunText>
        <Card>
          {ways.map(({ dismissed, ...way }) => (
            <RadioRow
              key={way.title}
              {...way}
              selected={dismissed === autoDismiss}
              onPress={() => {
                setAutoDismiss(dismissed);
                setChosen(undefined);
              }}
            />
          ))}
        </Card>
        {autoDismiss ? (
          <Card>
            <MirunText style={textStyles.body}>
              How long after the reminder is sent should it be automatically dismissed?
            </MirunText>
            <FieldLabel label="Auto Dismiss" required />
            <MirunDropdown
              data={autoDismissOptions}
              labelField="name"
              valueField="name"
              value={time}
              accessibilityLabel="Auto Dismiss"
              onChange={({ name }) => setChosen(name)}
            />
          </Card>
        ) : null}
        <StepButtons ofReview={ofReview} onNext={next} />
      </PageColumn>
    </Screen>
  );
});
