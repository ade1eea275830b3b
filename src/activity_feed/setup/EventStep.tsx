/*
 * Builds two wizard pages, one for notifications and one for photos, that put a list of event
 * questions to the user for the room being set up. The kind picks the texts and the field of the
 * set-up record that takes the answers, and a function given for each page picks the route that
 * follows. Next hands the answers to the store; no page here sends them to the server.
 */
import { navigateTo } from '@/core/routes/navigateTo';
import type { RouteKey } from '@/core/routes/routeNames';
import { dispatch } from '@/core/store/access';
import { activityFeedActions, type FeedSetup } from '@/core/store/activityFeed';
import { WizardStep } from '@/ui/frames/WizardStep';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { settingsOf } from '../settings/choice.logic';
import { eventKinds, type EventKind } from '../settings/eventKinds';
import { EventQuestions } from '../settings/EventQuestions';
import { useEventChoices } from '../settings/useEventChoices';
import { useSetupRoom } from './setupRun';

/** Photos or notifications for all events at once. */
const eventStep = (kind: EventKind, nextStep: (record: FeedSetup | null) => RouteKey) =>
  function EventStep() {
    const room = useSetupRoom();
    const events = useEventChoices(kind, room, false);
    const { texts, questions, choices, load } = events;
    const next = () => {
      // Where the room has no vision, a question that requires it is left out of what is stored,
      // even if `choices` holds an answer for it.
      const asked = questions.filter(({ velmora_vision_required }) => !velmora_vision_required || room.vision);
      dispatch(activityFeedActions.updateFeedSetupData({ [eventKinds[kind].record]: settingsOf(asked, choices) }));
      // `room.record` is the record of this render, from before the dispatch above, so a route can
      // only depend on what earlier pages stored.
      navigateTo(nextStep(room.record));
    };
    return (
      <WizardStep
        title={room.title}
        heading={room.fill(texts.heading)}
        loading={load.loading}
        next={{ title: 'Next', onPress: next }}
      >
        <MirunText style={textStyles.body}>{room.fill(texts.desc)}</MirunText>
        <EventQuestions {...events} vision={room.vision} notifying={kind === 'notifications'} />
        <MirunText style={textStyles.body}>{room.fill(texts.bottom_text)}</MirunText>
      </WizardStep>
    );
  };

export const SetupEventNotifications = eventStep('notifications', (record) => {
  // No record counts as vision being off.
  if (!record?.enable_velmora_tv_vision) return 'ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN';
  return record.pic_setting_done ? 'ACTIVITY_LEVEL_NOTIFICATION' : 'ACTIVITY_FEED_ACTION_AND_NOTIFICATION_SCREEN';
});
export const SetupEventPhotos = eventStep('photos', () => 'ACTIVITY_FEED_SETUP_NOTIFICATIONS_SCREEN');
