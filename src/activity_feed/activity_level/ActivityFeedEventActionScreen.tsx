/*
 * Lists what follows when something is noticed, section by section, with the room's stored setting
 * beside each row. One load brings the section texts and, when a room is edited, its stored
 * levels; actionValue and sittingText turn the two into what is shown. "Manage" opens the screen
 * that changes a section, and a return into view loads again. The notification switches found on
 * the way are also put into the store.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { appServerApi } from '@/core/api/appServerApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { navigateTo } from '@/core/routes/navigateTo';
import { useInView } from '@/core/routes/useInView';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { fill } from '@/core/text/fill';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';
import { appImage } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { BoxReminderDialog } from '@/ui/tv/BoxReminderDialog';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { PushOffMark } from '../settings/PushOffMark';
import { useFeedRoom } from '../useFeedRoom';
import { useVision } from '../useVision';
import { type ActionRow, type ActionSection, actionValue, sittingText } from './actions.logic';
import type { Stored } from './level.logic';
import { readLevels } from './useActivityLevel';
import { useLevelStep } from './useLevelStep';

/**
 * stored is left out in a first set-up, where no room's levels are read; the rows then stand
 * without a value.
 */
interface Loaded {
  sections: ActionSection[];
  stored?: Stored;
}

/** What the service does when something is noticed in a room. */
export function ActivityFeedEventActionScreen() {
  const { edit, place } = useLevelStep();
  const room = useFeedRoom(place.facility_sub_room_id);
  const vision = useVision(room);
  const name = useOpenResidentName();
  const load = useAnswer(
    async (): Promise<ServerResponse<Loaded>> => {
      // The requests run one after the other. A failed answer is returned whole, as the load's own
      // result, so that LoadState can tell of it; when both fail, the failure of the texts is the
      // one reported.
      const texts = await appServerApi.getPrefsOptions<ActionSection[]>('activity_feed_event_actions_landing');
      const stored = edit ? await readLevels(place) : undefined;
      if (!texts.ok) return texts;
      if (stored && !stored.ok) return stored;
      // Anything but a list counts as no sections, so the filter and map below have something to
      // work on.
      const sections = Array.isArray(texts.data) ? texts.data : [];
      return { ok: true, status: 200, data: { sections, stored: stored?.data } };
    },
    room.roomId,
    edit,
    // Whoever comes back from "Manage" has changed something.
    useInView(),
  );
  const { sections = [], stored } = load.data ?? {};
  // The settings warn beside these events while the phone shows no notifications.
  useEffect(() => {
    // In a first set-up, and until the load is done, the switches in the store stay as they are.
    if (!stored) return;
    // Pairs are what Object.fromEntries needs: { event_type: 'a', enable: true } becomes { a: true
    // }. Should an event type occur twice, the later entry wins.
    const notified = stored.notifications.map(({ event_type, enable }) => [event_type, enable]);
    dispatch(activityFeedActions.setEventIdToNotifyMe(Object.fromEntries(notified) as Record<string, boolean>));
  }, [stored]);
  // 90 stored minutes fill SITTING_MINUTES with "1.5 hours ", 60 with "1 hour ". The blank at the
  // end belongs to the value, so with 0 or unknown minutes both the words and their blank
  // disappear.
  const filled = (text: string | undefined) =>
    fill(text, { RESIDENT_NAME: name, SITTING_MINUTES: sittingText(stored?.minutes) });

  const manage = (section: ActionSection) => {
    // Without as const the mode would widen to string and no longer be the literal 'edit'.
    const params = { facility_sub_room_id: room.roomId, mode: 'edit' as const };
    // Wellness events have a page of their own. For the activity level, a time of exactly 0 leads
    // through the introduction and its steps, so that a time gets chosen first; any other value,
    // undefined included, opens the single page with all the questions.
    if (section.id === 'wellness_event') navigateTo('ACTIVITY_FEED_WELLNESS_EVENT_EDIT_SCREEN', params);
    else if (stored?.minutes === 0) navigateTo('INTRO_TO_ACTIVITY_LEVEL_EVENT_ACTIONS_SCREEN', params);
    else navigateTo('ACTIVITY_FEED_ACTIVITY_LEVEL_SCREEN', params);
  };
  // Vision decides twice. Without it the activity_level section is left out altogether, while the
  // wellness section loses just the events marked isVTVEnabled. The second filter lets the events
  // of other sections through whatever their mark.
  return (
    <Screen headerTitle={edit ? `${room.name} Event Actions` : 'Activity Feed Setup'}>
      <PageColumn>
        {load.data ? null : <LoadState load={load} failed="The settings can’t be loaded." />}
        {sections
          .filter(({ id }) => id !== 'activity_level' || vision)
          .map((section) => {
            const { id, title, events = [], empty_event } = section;
            // Exactly 0 means that long sitting is switched off, and the card for the empty case
            // replaces the events. Unknown minutes don't count as 0, so a first set-up shows the
            // events themselves.
            const hidden = id !== 'wellness_event' && stored?.minutes === 0;
            return (
              <View key={id} style={styles.section}>
                <View style={styles.line}>
                  <MirunText style={[textStyles.section, styles.text]}>{filled(title)}</MirunText>
                  <TextButton title="Manage" onPress={() => manage(section)} />
                </View>
                {hidden ? (
                  <Card>
                    <MirunText style={textStyles.card}>{empty_event?.heading}</MirunText>
                    <MirunText style={textStyles.body}>{filled(empty_event?.description_line_1)}</MirunText>
                    <MirunText style={textStyles.body}>{empty_event?.description_line_2}</MirunText>
                  </Card>
                ) : (
                  events
                    .filter(({ isVTVEnabled }) => id !== 'wellness_event' || !isVTVEnabled || vision)
                    .map((event) => (
                      <Card key={event.id} style={styles.section}>
                        <MirunText style={textStyles.card}>{filled(event.question)}</MirunText>
                        {event.settings?.map((row) => (
                          <Action
                            key={row.heading}
                            row={row}
                            value={stored && actionValue(id, event.id, row, stored)}
                            stored={stored}
                          />
                        ))}
                      </Card>
                    ))
                )}
              </View>
            );
          })}
      </PageColumn>
    </Screen>
  );
}

/**
 * Words for the TV card when the room has none of its own. Title and text fall back separately,
 * and by || an empty string falls back too.
 */
const usual = {
  title: 'Activity Time!',
  text: 'You’ve been watching TV for a couple hours. Try doing something else for 10 minutes. It’ll be good for you!',
};

/** One consequence of an event, and whether it is wanted. */
function Action({ row, value, stored }: { row: ActionRow; value: string | undefined; stored: Stored | undefined }) {
  const picture = appImage(row.img);
  // While nothing is stored, the empty object leaves all three undefined and no TV card is drawn.
  const { show_msg_on_tv, msg_title, msg_desc } = stored?.level ?? {};
  // The push mark stands beside a notification that is switched on, that is, with a value other
  // than 'No'; a missing value gets no mark. The TV card hangs below its own row alone and shows
  // the stored words as the resident would see them.
  return (
    <>
      <ListItemSeparator />
      <View style={styles.line}>
        {picture ? <MirunImage source={picture} style={styles.icon} /> : null}
        {row.category === 'notification' && value && value !== 'No' ? <PushOffMark /> : null}
        <MirunText style={[textStyles.body, styles.text]}>{row.heading}</MirunText>
        <MirunText style={textStyles.strong}>{value}</MirunText>
      </View>
      {row.key === 'show_msg_on_tv' && show_msg_on_tv ? (
        <BoxReminderDialog heading={msg_title || usual.title} description={msg_desc || usual.text} dismissText="OK" />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  icon: { width: 24, height: 24 },
});
