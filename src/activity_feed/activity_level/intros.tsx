/*
 * Draws the explaining pages before the activity level and the wellness questions. Both pages
 * share one component, which loads its texts by screen name, fills them in and leaves the way on
 * to its caller through onNext. Children, such as the Skip button, stand below the texts.
 */
import { type ReactNode, useEffect } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { WizardStep } from '@/ui/frames/WizardStep';
import { BulletLine } from '@/ui/text/BulletLine';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { TextButton } from '@/ui/widgets/TextButton';

import { useLevelStep } from './useLevelStep';

/**
 * While the texts load they are an empty object, so each field has to be optional.
 */
interface Texts {
  heading?: string;
  sub_heading?: string;
  numbered_points?: string[];
  /**
   * One list for all the numbered points: every point gets it whole.
   */
  numbered_points_bold?: string[];
  points?: string[];
  para1?: string;
  para1_bold?: string[];
}

/** Explains what the next steps are about. */
function Intro({ screen, onNext, children }: { screen: string; onNext: () => void; children?: ReactNode }) {
  const { title, edit, fillAll } = useLevelStep();
  const { texts = {}, loading } = useServerTexts<Texts>(screen);
  // The numbers aren't part of the texts: the point at index 0 gets "1. " here. The bare point is
  // the React key, so the points of one list must differ.
  return (
    <WizardStep
      title={title}
      heading={fillAll(texts.heading)}
      loading={loading}
      first={edit}
      unsaved={!edit}
      next={{ title: 'Next', onPress: onNext }}
    >
      <MirunTextV2 style={textStyles.body}>{fillAll(texts.sub_heading)}</MirunTextV2>
      {texts.numbered_points?.map((point, index) => (
        <MirunTextV2 key={point} style={textStyles.body} toBold={texts.numbered_points_bold}>
          {`${index + 1}. ${fillAll(point)}`}
        </MirunTextV2>
      ))}
      {texts.points?.map((point) => (
        <BulletLine key={point} text={fillAll(point)} />
      ))}
      <MirunTextV2 style={textStyles.body} toBold={texts.para1_bold}>
        {fillAll(texts.para1)}
      </MirunTextV2>
      {children}
    </WizardStep>
  );
}

export function IntroToActivityLevelEventActionsScreen() {
  const { edit, goTo } = useLevelStep();
  useEffect(() => {
    // The last step of an edit saves whatever has been collected, so answers from an earlier run
    // must be gone before the first question. In a set-up the data is left alone.
    if (edit) dispatch(activityFeedActions.setFeedSetupData(null));
  }, [edit]);
  // Skip passes over all the sitting steps and stores no answer for them; an edit doesn't offer
  // it.
  return (
    <Intro screen="intro_to_activity_level_event_actions" onNext={() => goTo('SETUP_LENGTH_OF_SITTING_TIME_SCREEN')}>
      {edit ? null : <TextButton title="Skip" onPress={() => navigateTo('ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN')} />}
    </Intro>
  );
}

/**
 * The empty parameters name neither a room nor the edit mode.
 */
export const IntroToWellnessEventActionsScreen = () => (
  <Intro
    screen="intro_to_wellness_event_actions"
    onNext={() => navigateTo('ACTIVITY_FEED_PICTURE_SETTING_SCREEN', {})}
  />
);
