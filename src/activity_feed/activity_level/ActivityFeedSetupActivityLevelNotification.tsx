/*
 * Asks, during a first set-up, whether long sitting should be notified. The questions come from
 * the server and start with suggested answers; going on turns the answers into settings, hands
 * them to the set-up data in the store and opens the daily summary step.
 */
import { useState } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { WizardStep } from '@/ui/frames/WizardStep';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { type Choices, firstChoices, settingsOf } from '../settings/choice.logic';
import { ChoiceCard, type Question } from '../settings/ChoiceCard';
import { useSetupRoom } from '../setup/setupRun';

interface Texts {
  heading?: string;
  desc?: string;
  settings?: Question[];
}

/** Whether the user is told of long sitting. */
export function ActivityFeedSetupActivityLevelNotification() {
  const { title, vision, fill } = useSetupRoom();
  const { texts = {}, loading } = useServerTexts<Texts>('activity_level_notification');
  const [chosen, setChosen] = useState<Choices>({});
  // Cards and saved settings both come from this list, so a question that needs vision is neither
  // shown nor stored without it.
  const questions = (texts.settings ?? []).filter((one) => !one.velmora_vision_required || vision);
  // State holds just the user's picks, because the questions arrive after the first render. Picks
  // are spread last and win: a suggested { a: 'never' } with a picked { a: 'once' } gives 'once'.
  const choices = { ...firstChoices(questions), ...chosen };
  const next = () => {
    const activity_level_notification = settingsOf(questions, choices);
    dispatch(activityFeedActions.updateFeedSetupData({ activity_level_notification }));
    navigateTo('ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN');
  };
  return (
    <WizardStep
      title={title}
      heading={fill(texts.heading)}
      loading={loading}
      unsaved
      next={{ title: 'Next', onPress: next }}
    >
      <MirunText style={textStyles.body}>{fill(texts.desc)}</MirunText>
      {questions.map((question) => (
        <ChoiceCard
          key={question.id}
          question={question}
          fill={fill}
          chosen={choices[question.id]}
          notifying
          onChoose={({ id }) => setChosen({ ...chosen, [question.id]: id })}
        />
      ))}
    </WizardStep>
  );
}
