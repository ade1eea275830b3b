/*
 * Asks about long sitting in four steps: the time, the photo, the notification and the message on
 * the TV. Each step loads its question by screen name and keeps the pick to itself until Next puts
 * it into the shared set-up data. In a first set-up the steps end at the daily summary, with
 * nothing saved here. In an edit the time step saves at once if sitting is switched off; otherwise
 * the message step saves everything collected, which is why the steps have to be taken in order.
 */
import { useState } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { activityFeedActions, type FeedSetup } from '@/core/store/activityFeed';
import { ErrorText } from '@/ui/fields/ErrorText';
import { WizardStep } from '@/ui/frames/WizardStep';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { firstChoices, toSetting } from '../settings/choice.logic';
import { ChoiceCard, type Question } from '../settings/ChoiceCard';
import { allSaved } from '../settings/roomSettings';
import { saveLists, saveMessage, saveSittingTime } from '../setup/saveSetup';
import { TvMessage, type TvMessageText } from './TvMessage';
import { useLevelStep } from './useLevelStep';

interface Texts {
  heading?: string;
  sub_heading?: string;
  info?: string;
  /**
   * msg_title and msg_desc are read by the message step, as the usual words for the TV.
   */
  setting?: Question & { msg_title?: string; msg_desc?: string };
}

const FAILED = 'Some error occured, please try again';

/** What one step asks: its texts, and the chosen answer. */
function useQuestion(screen: string) {
  const { texts = {}, loading } = useServerTexts<Texts>(screen);
  const { setting } = texts;
  const [chosen, setChosen] = useState<string>();
  // Until something is picked, the suggested answer counts. It is worked out at each render, not
  // put into state, since the setting arrives after the first one. An id that matches no option
  // leaves option undefined, and Next then does nothing.
  const id = chosen ?? (setting && firstChoices([setting])[setting.id]);
  const option = setting?.options?.find((one) => one.id === id);
  return { texts, loading, setting, option, choose: ({ id: picked }: { id: string }) => setChosen(picked) };
}

/** How long is too long. */
export function SetupLengthOfSittingTimeScreen() {
  const { title, edit, place, fill, fillAll, goTo } = useLevelStep();
  const { texts, loading, setting, option, choose } = useQuestion('setup_length_of_sitting_time');
  const [failed, setFailed] = useState(false);
  const next = async () => {
    if (!setting || !option) return;
    // The option's id is kept as the frequency, and '0' means off: '60' gives enable true with
    // frequency '60', '0' gives enable false with frequency '0'.
    const entry = { event_type: setting.id, enable: option.id !== '0', frequency: option.id, desc: option.desc };
    // Stored before the ways part, so the later steps and the summary find it whichever way is
    // taken.
    dispatch(activityFeedActions.updateFeedSetupData({ sitting_time: [entry] }));
    if (entry.enable) return goTo('SETUP_PHOTO_FOR_PROLONGED_SITTING_SCREEN');
    // With sitting switched off there is nothing to ask about photo, notification or message, so
    // those steps are passed over.
    if (!edit) return navigateTo('ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN');
    // Taken before the wait and asked after it, so that a late answer doesn't pull someone who has
    // left the feed to another screen.
    const isHere = rememberPlace('ACTIVITY_FEED_NAVIGATOR');
    const saved = await allSaved('the sitting time', [saveSittingTime(place, entry)]);
    // Also takes away the error of an earlier try once a save succeeds.
    setFailed(!saved);
    if (saved && isHere()) goTo('ACTIVITY_FEED_EVENT_ACTION_SCREEN');
  };
  return (
    <WizardStep
      title={title}
      heading={fill(texts.heading)}
      loading={loading}
      unsaved
      next={{ title: 'Next', onPress: () => void next() }}
    >
      {texts.sub_heading ? <MirunText style={textStyles.body}>{fill(texts.sub_heading)}</MirunText> : null}
      {setting ? <ChoiceCard question={setting} fill={fillAll} chosen={option?.id} onChoose={choose} /> : null}
      <MirunText style={textStyles.body}>{fill(texts.info)}</MirunText>
      <ErrorText text={failed ? FAILED : undefined} />
    </WizardStep>
  );
}

/**
 * Derived from goTo itself, so that a step can be given no name that goTo wouldn't accept.
 */
type Next = Parameters<ReturnType<typeof useLevelStep>['goTo']>[0];

/**
 * Builds a step from a screen name, the set-up field it fills and the step after it. It has to be
 * called outside rendering: a component made anew at each render would be a new type to React and
 * lose its pick.
 */
const sittingStep = (
  screen: string,
  key: 'prolonged_picture_setting' | 'prolonged_notification_setting',
  nextStep: Next,
) =>
  function SittingStep() {
    const { title, fill, goTo } = useLevelStep();
    const { texts, loading, setting, option, choose } = useQuestion(screen);
    const next = () => {
      if (!setting || !option) return;
      // The computed key writes the one field this step was built for, as a list of one setting.
      dispatch(activityFeedActions.updateFeedSetupData({ [key]: [toSetting(setting.id, option.id)] }));
      goTo(nextStep);
    };
    return (
      <WizardStep
        title={title}
        heading={fill(texts.heading)}
        loading={loading}
        unsaved
        next={{ title: 'Next', onPress: next }}
      >
        {texts.sub_heading ? <MirunText style={textStyles.body}>{fill(texts.sub_heading)}</MirunText> : null}
        {setting ? <ChoiceCard question={setting} fill={fill} chosen={option?.id} onChoose={choose} /> : null}
        <MirunText style={textStyles.body}>{fill(texts.info)}</MirunText>
      </WizardStep>
    );
  };

/**
 * The third argument makes the chain: photo leads to notification, and notification to the
 * message.
 */
export const SetupPhotoForProlongedSittingScreen = sittingStep(
  'setup_photo_for_prolonged_sitting_screen',
  'prolonged_picture_setting',
  'SETUP_NOTIFICATION_FOR_PROLONGED_SITTING_SCREEN',
);
export const SetupNotificationForProlongedSittingScreen = sittingStep(
  'setup_notification_for_prolonged_sitting_screen',
  'prolonged_notification_setting',
  'SETUP_MESSAGE_FOR_PROLONGED_SITTING_SCREEN',
);

/** What the TV says when the time is up. From the room's settings this step saves all of them. */
export function SetupMessageForProlongedSittingScreen() {
  const { title, edit, place, record, fill, goTo } = useLevelStep();
  const { texts, loading, setting, option, choose } = useQuestion('setup_message_for_prolonged_sitting_screen');
  // Empty until the setting has loaded. As written stays undefined until someone types, the fields
  // take on the server's words as soon as they arrive.
  const usual = { title: setting?.msg_title ?? '', message: setting?.msg_desc ?? '' };
  const [written, setWritten] = useState<TvMessageText>();
  const { busy, cover } = useBusy();
  const [failed, setFailed] = useState(false);

  const save = async (collected: FeedSetup) => {
    setFailed(false);
    const isHere = rememberPlace('ACTIVITY_FEED_NAVIGATOR');
    // The calls start while the list is being built, so none waits for another, and they count as
    // one result. Each message entry goes through saveMessage, together with everything collected;
    // saveLists therefore gets an empty message list, or it would be handed the same entries
    // again.
    const saved = await cover(
      allSaved('the activity level', [
        ...(collected.message ?? []).map((entry) => saveMessage(place, entry, collected)),
        ...(collected.sitting_time ?? []).map((entry) => saveSittingTime(place, entry)),
        ...saveLists({ ...collected, message: [] }, place),
      ]),
    );
    // The collected answers stay in the store, so Finish can be pressed again.
    if (!saved) return setFailed(true);
    if (!isHere()) return;
    // Cleared after success and not before, as a failed save still needs the answers.
    dispatch(activityFeedActions.setFeedSetupData(null));
    goTo('ACTIVITY_FEED_EVENT_ACTION_SCREEN');
  };
  const next = () => {
    if (!setting || !option) return;
    // Words nobody has touched are sent as the usual ones. They go along even when 'never' is
    // chosen.
    const message = [{ ...toSetting(setting.id, option.id), formData: written ?? usual }];
    // The message is laid over the record directly: a dispatch would reach record at the next
    // render, too late for this save.
    if (edit) return void save({ ...record, message });
    dispatch(activityFeedActions.updateFeedSetupData({ message }));
    navigateTo('ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN');
  };
  return (
    <WizardStep
      title={title}
      heading={fill(texts.heading)}
      loading={loading || busy}
      unsaved
      next={{ title: edit ? 'Finish' : 'Next', onPress: next }}
    >
      {setting ? (
        <>
          <ChoiceCard question={setting} fill={fill} chosen={option?.id} onChoose={choose} />
          <TvMessage text={written ?? usual} usual={usual} disabled={option?.id === 'never'} onChange={setWritten} />
        </>
      ) : null}
      <ErrorText text={failed ? FAILED : undefined} />
    </WizardStep>
  );
}
