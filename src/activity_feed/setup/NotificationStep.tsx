/*
 * Builds wizard pages that ask which events the user is to be told of, with questions and wording
 * fetched from the server under a screen name. Answers stay in the page until Next, which puts
 * them into the set-up record and goes on to the daily summary. The exported pages write the same
 * field and differ only in the texts they ask for.
 */
import { useState } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { WizardStep } from '@/ui/frames/WizardStep';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { type Choices, differ, firstChoices, settingsOf } from '../settings/choice.logic';
import { ChoiceCard, type Question } from '../settings/ChoiceCard';
import { useSetupRoom } from './setupRun';

interface Texts {
  heading?: string;
  sub_heading?: string;
  settings?: { notificationOptions?: Question[] };
  sub_info?: string;
  info?: string;
}

/** Which events the user is told of. */
const notificationStep = (screen: string) =>
  function NotificationStep() {
    const { title, fill } = useSetupRoom();
    const { texts = {}, loading } = useServerTexts<Texts>(screen);
    // Holds just the questions that the user has touched, by question id. The presets come with
    // the texts, after the first render, so they can't be the initial state.
    const [chosen, setChosen] = useState<Choices>({});
    const questions = texts.settings?.notificationOptions ?? [];
    const atFirst = firstChoices(questions);
    // The later spread wins: a preset of 1 and a choice of 2 for the same question give 2, and an
    // untouched question keeps its preset.
    const choices = { ...atFirst, ...chosen };

    const next = () => {
      // Gets the merged choices, so that presets the user agreed with are passed on too.
      dispatch(activityFeedActions.updateFeedSetupData({ notification_setting: settingsOf(questions, choices) }));
      navigateTo('ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN');
    };
    return (
      <WizardStep
        title={title}
        heading={fill(texts.heading)}
        loading={loading}
        unsaved={differ(choices, atFirst)}
        next={{ title: 'Next', onPress: next }}
      >
        {texts.sub_heading ? <MirunText style={textStyles.body}>{fill(texts.sub_heading)}</MirunText> : null}
        {questions.map((question) => (
          <ChoiceCard
            key={question.id}
            question={question}
            fill={fill}
            chosen={choices[question.id]}
            onChoose={({ id }) => setChosen({ ...chosen, [question.id]: id })}
          />
        ))}
        <MirunText style={textStyles.strong}>{texts.sub_info}</MirunText>
        <MirunText style={textStyles.body}>{fill(texts.info)}</MirunText>
      </WizardStep>
    );
  };

export const SetupTvOnNotificationSettingScreen = notificationStep('setup_tv_on_notification_settings_v2');
export const SetupRoomEnteredNotificationScreen = notificationStep('setup_room_entered_notification_settings_v2');
