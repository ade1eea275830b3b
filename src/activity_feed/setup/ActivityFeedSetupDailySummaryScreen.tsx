/*
 * Asks the last question of a room's set-up, whether a daily summary is mailed, and then hands the
 * room's record to `saveSetup`. On success `finishRoom` gives the next waiting room, whose set-up
 * starts at the welcome page; with none left a closing dialog appears. Closing that dialog ends
 * the run and resets navigation to the chart. After a failed save the page stays with an error
 * text, so Finish can be pressed again.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { ask } from '@/core/dialogs/ask';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { useBusy } from '@/core/routes/useBusy';
import { useClose } from '@/core/routes/useClose';
import { useServerTexts } from '@/core/session/serverTexts';
import { ErrorText } from '@/ui/fields/ErrorText';
import { WizardStep } from '@/ui/frames/WizardStep';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunText } from '@/ui/widgets/MirunText';

import { MirunActivitySettingItem } from '../settings/MirunActivitySettingItem';
import { saveSetup } from './saveSetup';
import { finishRoom, setUp, useSetupRoom } from './setupRun';

interface Texts {
  heading?: string;
  desc?: string;
  setting?: {
    title?: string;
    description?: string;
    type?: string;
    info?: string;
    desc?: string;
    default?: boolean;
  };
}

/** The last page of a room's set-up: saves all of it, and goes on to the next room. */
export function ActivityFeedSetupDailySummaryScreen() {
  const { title, residentId, roomId, zorvek, record } = useSetupRoom();
  const { dispatch } = useNavigation();
  const closeSetUp = useClose('whole');
  const { texts = {}, loading } = useServerTexts<Texts>('activity_feed_daily_summary_screen');
  const { setting = {} } = texts;
  const [chosen, setChosen] = useState<boolean>();
  // The user's own answer wins even when it is false, then the server's default, then on.
  // Untouched, a default of false gives false; without a default the result is true.
  const dailyMail = chosen ?? setting.default ?? true;
  const { busy, cover } = useBusy();
  const [failed, setFailed] = useState(false);
  const [done, setDone] = useState(false);

  const finish = async () => {
    setFailed(false);
    // Noted before the wait, to tell afterwards whether the user has gone elsewhere in the
    // meantime.
    const isHere = rememberPlace('ACTIVITY_FEED_NAVIGATOR');
    if (record) {
      const place = { resident_id: residentId, facility_sub_room_id: roomId };
      const saved = await cover(saveSetup(record, place, zorvek, dailyMail));
      // Leaves before `finishRoom`, so a room that wasn't saved isn't counted as finished.
      if (!saved) return setFailed(true);
    }
    // Comes before the check of the place, as a saved room is finished even if the user has left.
    const next = finishRoom(roomId);
    if (!isHere()) return closeSetUp();
    if (!next) return setDone(true);
    // The room has to be set before the welcome page opens for it.
    setUp(next);
    navigateTo('ACTIVITY_FEED_SETUP_WELCOME_SCREEN');
  };

  return (
    <WizardStep
      title={title}
      heading={texts.heading}
      loading={loading || busy}
      unsaved
      next={{ title: 'Finish', onPress: () => void finish() }}
    >
      <MirunText style={textStyles.body}>{texts.desc}</MirunText>
      <Card style={{ gap: 12 }}>
        <MirunActivitySettingItem
          title={setting.title ?? ''}
          type={setting.type}
          onInfoPress={() => void ask({ body: [setting.info ?? ''] })}
          description={setting.description}
          value={dailyMail}
          onValueChange={setChosen}
        />
        {setting.desc ? (
          <>
            <ListItemSeparator />
            <MirunText style={textStyles.small}>{setting.desc}</MirunText>
          </>
        ) : null}
      </Card>
      <ErrorText text={failed ? 'Some error occured, please try again' : undefined} />
      <AllDoneDialog
        isVisible={done}
        onClose={() => {
          setDone(false);
          setUp(undefined);
          // Leaves a single route in the stack, so going back can't lead into the finished set-up.
          dispatch(CommonActions.reset({ index: 0, routes: [{ name: routeNames.ACTIVITY_FEED_CHART_SCREEN }] }));
        }}
      />
    </WizardStep>
  );
}

/**
 * The button and the dialog's own closing share one handler, so both ways out end the run.
 */
const AllDoneDialog = ({ isVisible, onClose }: { isVisible: boolean; onClose: () => void }) => (
  <NoticeDialog
    isVisible={isVisible}
    picture="blue_filled_check"
    heading="All done!"
    paragraphs={[
      'Thanks for setting up the Activity Feed.',
      'Make changes anytime in Activity Feed Settings. You can get there by going to the Activity Feed and selecting the 3-dots menu in the top-right corner.',
    ]}
    buttons={[{ title: 'Continue', onPress: onClose }]}
    onClose={onClose}
  />
);
