import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { automatedActionTypes } from '@/core/config/options';
import type { NewReminder } from '@/core/records/reminderDraft';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { ChoiceField } from '@/ui/forms/ChoiceField';
import type { FormState } from '@/ui/forms/formState';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { BoxReminderDialog } from '@/ui/tv/BoxReminderDialog';
import { Card } from '@/ui/widgets/Card';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { step, type StepProps } from '../draft/step';
import { HeadlineFields, headlineRules } from '../parts/HeadlineFields';
import { RadioRow } from '../parts/RadioRow';
import { titleOf } from '../shared/titles';
import { StepButtons } from './StepButtons';

type UserAction = NonNullable<NewReminder['userAction']>;
const actions: { id: UserAction; title: string; does: string }[] = [
  { id: 'channel', title: 'Tune to a channel', does: 'tunes to a channel.' },
  { id: 'command', title: 'Perform a command', does: 'performs a command.' },
];

const required = (message: string) => v.pipe(v.string(message), v.trim(), v.nonEmpty(message));
const rules = { channel: required('Channel required'), command: required('Command required') };
const rulesFor = (action: UserAction | undefined) =>
  v.object<v.ObjectEntries>({ ...headlineRules('Title required'), ...(action && { [action]: rules[action] }) });

/** What a phone's field has room for. */
const SHORT = 20;

export const channelText = ({ userActionChannel: chosen, channel = '' }: NewReminder) =>
  chosen ? `${chosen.channel_number} - ${chosen.full_name ?? ''}` : channel;

/** What the TV says, and what it does when the resident answers. */
export const CreateReminderScreenV2 = step(function CreateReminderScreenV2(props) {
  const { draft, patch, steps, ofReview, leave, back } = props;
  const [trigger, setTrigger] = useState(draft.actionTrigger || automatedActionTypes[0]!.id);
  const [userAction, setUserAction] = useState<UserAction>(draft.userAction ?? 'channel');
  const { withAction, title, description } = draft;
  const asks = trigger === 'MIRUN_BUTTON';

  const next = (typed: { title: string; description: string; command: string }) => {
    patch({
      title: typed.title,
      description: typed.description,
      userAction,
      actionTrigger: trigger,
      ...(userAction === 'channel'
        ? { channel: channelText(draft), command: undefined }
        : { command: typed.command, channel: undefined, userActionChannel: undefined }),
    });
    if (ofReview) back();
    else navigateTo(draft.type === 'personal' ? 'RESIDENT_REMINDERS_TIMING_V2' : steps.review);
  };
  return (
    <Screen dark headerTitle={titleOf(draft)} onGoBack={leave}>
      <PageColumn width="form">
        <AppForm
          initialValues={{ title, description, channel: channelText(draft), command: draft.command ?? '' }}
          validationSchema={rulesFor(withAction ? userAction : undefined)}
          onSubmit={next}
        >
          {(form: FormState<{ title: string; description: string; channel: string; command: string }>) => (
            <>
              <MirunText style={textStyles.section} role="heading">
                {withAction ? 'Choose a type of automated action reminder' : 'Title and description.'}
              </MirunText>
              {withAction ? (
                <Card>
                  {automatedActionTypes.map((type) => (
                    <RadioRow
                      key={type.id}
                      title={type.title}
                      description={type.description}
                      selected={type.id === trigger}
                      onPress={() => setTrigger(type.id)}
                    />
                  ))}
                </Card>
              ) : null}
              <Card style={styles.card}>
                <MirunText style={textStyles.label}>Preview:</MirunText>
                <BoxReminderDialog
                  heading={title}
                  description={description}
                  withAction={withAction && asks}
                  dismissText={withAction ? 'OK' : undefined}
                  timedAction={withAction && trigger === 'AUTOMATIC'}
                />
                <HeadlineFields draft={draft} onChange={patch} />
                {withAction ? (
                  <ActionFields draft={draft} steps={steps} chosen={userAction} onChoose={setUserAction} />
                ) : null}
              </Card>
              <StepButtons ofReview={ofReview} onNext={form.handleSubmit} />
            </>
          )}
        </AppForm>
      </PageColumn>
    </Screen>
  );
});

type ActionProps = Pick<StepProps, 'draft' | 'steps'> & { chosen: UserAction; onChoose: (action: UserAction) => void };

function ActionFields({ draft, steps, chosen, onChoose }: ActionProps) {
  const { showInfo } = useShowInfo();
  const isZorvek = useAppSelector(({ navigation }) => navigation.resident?.isZorvek === true);
  const mark = isZorvek ? '“✓”' : '“+”';
  const phone = useSizeClass() === 'xs';
  const channel = channelText(draft);
  return (
    <>
      <View style={styles.question}>
        <MirunText style={textStyles.strong}>What action should be performed when the user selects</MirunText>
        {isZorvek ? (
          <MirunText style={textStyles.strong}>✓</MirunText>
        ) : (
          <MirunImage source={appImages.tv_plus} style={styles.key} accessibilityLabel="plus" />
        )}
        <MirunText style={textStyles.strong}>?</MirunText>
      </View>
      {actions.map(({ id, title, does }) => (
        <RadioRow
          key={id}
          title={title}
          description={`When ${mark} is selected, the TV ${does}`}
          selected={id === chosen}
          onPress={() => onChoose(id)}
        />
      ))}
      {chosen === 'channel' ? (
        <ChoiceField
          name="channel"
          inputLabel="Channel"
          required
          placeholder="Select a channel"
          text={phone && channel.length > SHORT ? `${channel.slice(0, SHORT)}...` : channel}
          link="Select"
          onPress={() => navigateTo(steps.channel)}
        />
      ) : (
        <AppFormField
          name="command"
          inputLabel="Command"
          required
          placeholder="Enter a command"
          val={draft.command ?? ''}
          showInputFieldInfo
          onInfoPress={() => showInfo('For example, entering “weather” navigates to the weather tile.')}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  question: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  key: { width: 24, height: 24 },
});
