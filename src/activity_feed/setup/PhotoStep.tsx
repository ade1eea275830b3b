/*
 * Builds wizard pages with one switch for each kind of event that may be photographed, as listed
 * by the server under a screen name. The switches start as the server says and the page remembers
 * only what the user moved. Next puts the full list into the set-up record and goes to the route
 * given for that page.
 */
import { useState } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import type { RouteKey } from '@/core/routes/routeNames';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { WizardStep } from '@/ui/frames/WizardStep';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunText } from '@/ui/widgets/MirunText';

import { MirunActivitySettingItem } from '../settings/MirunActivitySettingItem';
import { useSetupRoom } from './setupRun';

interface Texts {
  heading?: string;
  sub_heading?: string;
  setting?: { options?: { id: string; title: string; description?: string; enabled?: boolean }[] };
  sub_info?: string;
  info?: string;
}

/** Which events are photographed. */
const photoStep = (screen: string, nextStep: RouteKey) =>
  function PhotoStep() {
    const { title, fill } = useSetupRoom();
    const { texts = {}, loading } = useServerTexts<Texts>(screen);
    // By option id, only the switches that were moved; the server's own values are never copied
    // here, so they may arrive late.
    const [flipped, setFlipped] = useState<Readonly<Record<string, boolean>>>({});
    const options = texts.setting?.options ?? [];
    // A flip to false counts as well, since ?? passes over only null and undefined: enabled true
    // and flipped false give false. An option without `enabled` is off.
    const isOn = ({ id, enabled = false }: (typeof options)[number]) => flipped[id] ?? enabled;

    const next = () => {
      // Untouched options and those switched off go in too, so the record holds the whole answer
      // and not just the changes. The page doesn't ask how often, hence the fixed frequency.
      const picture_setting = options.map((option) => ({
        event_type: option.id,
        enable: isOn(option),
        frequency: 'every_time',
      }));
      // saveSetup.ts finds the list under this very key and makes one request for each entry.
      dispatch(activityFeedActions.updateFeedSetupData({ picture_setting }));
      navigateTo(nextStep);
    };
    return (
      <WizardStep
        title={title}
        heading={texts.heading}
        loading={loading}
        unsaved={options.some((option) => isOn(option) !== (option.enabled ?? false))}
        next={{ title: 'Next', onPress: next }}
      >
        <MirunText style={textStyles.body}>{fill(texts.sub_heading)}</MirunText>
        {options.map((option) => (
          <Card key={option.id}>
            <MirunActivitySettingItem
              title={option.title}
              description={option.description}
              value={isOn(option)}
              onValueChange={(on) => setFlipped({ ...flipped, [option.id]: on })}
            />
          </Card>
        ))}
        <MirunText style={textStyles.strong}>{texts.sub_info}</MirunText>
        <MirunText style={textStyles.body}>{fill(texts.info)}</MirunText>
      </WizardStep>
    );
  };

export const SetupTvOnPhotoSettingScreen = photoStep(
  'setup_tv_on_photo_settings_v5',
  'SETUP_TV_ON_NOTIFICATION_SCREEN',
);
export const SetupRoomEnteredPhotoSettingScreen = photoStep(
  'setup_tv_on_photo_settings_zorvek',
  'SETUP_ROOM_ENTERED_NOTIFICATION_SETTING_SCREEN',
);
