/*
 * Takes one yes or no for the room being set up and picks the next page by it. The answer goes
 * into the set-up data in the store; this page sends no setting to the server. The explanation
 * above the switch is built from sections in the server's texts, where a section may lack notes or
 * a closing text.
 */
import { Fragment, useState } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { WizardStep } from '@/ui/frames/WizardStep';
import { BulletLine } from '@/ui/text/BulletLine';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { Chip } from '@/ui/widgets/Chip';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunText } from '@/ui/widgets/MirunText';

import { MirunActivitySettingItem } from '../settings/MirunActivitySettingItem';
import { useSetupRoom } from './setupRun';

interface Texts {
  heading?: string;
  sub_heading?: string;
  setting?: {
    title?: string;
    default?: boolean;
    desc?: { title?: string; notes?: string[]; desc_txt?: string }[];
  };
}

/** Whether the camera may notice people in the room. */
export function ActivityFeedSetupVisionScreen() {
  const { title } = useSetupRoom();
  const { texts: { heading, sub_heading, setting } = {}, loading } = useServerTexts<Texts>(
    'activity_feed_setup_vision_screen',
  );
  const [chosen, setChosen] = useState<boolean>();
  // `===` binds tighter than `??`, so this is the user's answer, or else whether the default is
  // exactly true. Untouched and without a default it is off, unlike the daily mail, which is then
  // on.
  const on = chosen ?? setting?.default === true;

  const next = () => {
    // Stored even if the user touched nothing, so the shown default becomes the answer.
    dispatch(activityFeedActions.updateFeedSetupData({ enable_velmora_tv_vision: on }));
    // A no skips the page about photos of people entering and goes straight to the one about the
    // TV.
    navigateTo(on ? 'SETUP_ROOM_ENTERD_PHOTO_SETTING_SCREEN' : 'SETUP_TV_ON_PHOTO_SETTING_SCREEN');
  };
  return (
    <WizardStep title={title} heading={heading} loading={loading} unsaved next={{ title: 'Next', onPress: next }}>
      <Chip text="Beta" color="water_4" />
      <MirunText style={textStyles.body}>{sub_heading}</MirunText>
      <Card style={{ gap: 12 }}>
        {setting?.desc?.map(({ title: section, notes = [], desc_txt }, index) => (
          <Fragment key={index}>
            <MirunText style={textStyles.strong}>{section}</MirunText>
            {notes.map((note) => (
              <BulletLine key={note} text={note} />
            ))}
            {desc_txt ? <MirunText style={textStyles.body}>{desc_txt}</MirunText> : null}
          </Fragment>
        ))}
        <ListItemSeparator />
        <MirunActivitySettingItem title={setting?.title ?? ''} value={on} onValueChange={setChosen} />
      </Card>
    </WizardStep>
  );
}
