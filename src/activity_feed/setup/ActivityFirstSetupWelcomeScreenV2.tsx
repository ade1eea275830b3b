/*
 * Opens the set-up of the first waiting room: it makes that room the current one, shows an
 * introduction and sets the first set-up data. `useSetupRoom` gives the room's title, its `zorvek`
 * flag and `fillAll`, which the server's texts go through. The flag chooses both the wording and
 * the page that follows.
 */
import { useEffect } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch, getState } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { WizardStep } from '@/ui/frames/WizardStep';
import { BulletLine } from '@/ui/text/BulletLine';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';

import { setUp, useSetupRoom } from './setupRun';

interface Welcome {
  heading?: string;
  para1?: string;
  para2?: string;
  para2bold?: string[];
  para3?: string;
  points?: string[];
  /**
   * Pairs with `points` by position: `pointsbold[1]` holds the bold words of `points[1]`.
   */
  pointsbold?: string[][];
}

/** Says what the feed is good for, before it is set up for a room. */
export function ActivityFirstSetupWelcomeScreenV2() {
  // Reads the list once, on mount, so a later change to it doesn't switch the room under the user.
  useEffect(() => setUp(getState().activityFeed.roomsToSetup[0]), []);
  const { title, zorvek, fillAll } = useSetupRoom();
  const { texts, loading } = useServerTexts<{ zorvek?: Welcome; v5?: Welcome }>('activity_feed_welcome_v2');
  const { heading, para1, para2, para2bold, para3, points = [], pointsbold } = texts?.[zorvek ? 'zorvek' : 'v5'] ?? {};

  const next = () => {
    // Other rooms skip the camera question, so false has to be set here; for a `zorvek` room that
    // page overwrites the value.
    dispatch(activityFeedActions.updateFeedSetupData({ enable_velmora_tv_vision: zorvek, pic_setting_done: false }));
    navigateTo(zorvek ? 'ACTIVITY_FEED_SETUP_VISION_SCREEN' : 'SETUP_TV_ON_PHOTO_SETTING_SCREEN');
  };
  return (
    <WizardStep
      title={title}
      heading={fillAll(heading)}
      loading={loading}
      first
      next={{ title: 'Next', onPress: next }}
    >
      {[para1, para2, para3].map((text, index) =>
        text ? (
          <MirunTextV2 key={index} style={textStyles.body} toBold={text === para2 ? para2bold : undefined}>
            {fillAll(text)}
          </MirunTextV2>
        ) : null,
      )}
      {points.map((point, index) => (
        <BulletLine key={point} text={fillAll(point)} toBold={pointsbold?.[index]} />
      ))}
    </WizardStep>
  );
}
