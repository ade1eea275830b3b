import { use } from 'react';
import { StyleSheet } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { reminderActions } from '@/core/store/reminder';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { BoxReminderDialog } from '@/ui/tv/BoxReminderDialog';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { FlowContext, flows } from '../draft/flow';

const kinds = [
  {
    withAction: false,
    heading: 'Take your meds!',
    description: '1 red pill and 2 white pills before bed.',
    text: 'A simple reminder about a task that needs to be completed or an upcoming event. For example:',
    bold: ['about a task', 'upcoming event.'],
    examples: [
      'A daily medication reminder.',
      'A reminder for an upcoming birthday.',
      'A reminder for an upcoming visit.',
    ],
    button: 'Simple Reminder',
  },
  {
    withAction: true,
    heading: 'Basketball Finals Game 1',
    description: 'Do you want to watch the game?',
    text: 'A reminder that performs an action. For example:',
    bold: ['performs an action.'],
    examples: ['A reminder that tunes to a TV channel.', 'A reminder that opens the Weather tile.'],
    button: 'Reminder with Automated Action',
  },
];

/** Begins a reminder: of one resident, or of the community. */
export function SelectReminderTypeScreenV2() {
  const { slot, steps } = use(FlowContext);
  const begin = (withAction: boolean) => {
    if (slot === flows.resident.slot) {
      dispatch(reminderActions.setNewPersonalReminder(withAction));
      navigateTo(steps.content);
      return;
    }
    dispatch(reminderActions.setNewPublicReminder({ type: 'public_reminder', withAction }));
    navigateTo(withAction ? steps.content : steps.review);
  };
  return (
    <Screen dark headerTitle="Create Reminder">
      <PageColumn width="form">
        <MirunText style={textStyles.section} role="heading">
          Select Reminder Type
        </MirunText>
        <MirunText style={textStyles.body}>What type of reminder do you want to create?</MirunText>
        {kinds.map(({ withAction, heading, description, text, bold, examples, button }) => (
          <Card key={button} style={styles.card}>
            <BoxReminderDialog heading={heading} description={description} withAction={withAction} showTime />
            <MirunTextV2 style={textStyles.body} toBold={bold}>
              {text}
            </MirunTextV2>
            {examples.map((example) => (
              <MirunBulletText key={example} text={`• ${example}`} splitter="•" style={textStyles.body} />
            ))}
            <MirunButton title={button} kind="second" onPress={() => begin(withAction)} />
          </Card>
        ))}
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
