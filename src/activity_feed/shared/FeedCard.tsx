/*
 * Shows a room's newest event and its last hours as a card, and opens the feed, or its set-up if
 * that is still due. useRoom asks for the newest events, the TV's strip and the people's strip,
 * the last only where the room is watched. Whether it is watched depends on a setting kept in the
 * store and on the room's switch. While it is mounted, the card also notes in the store who was
 * last seen, for use elsewhere.
 */
import type { DateTime } from 'luxon';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { roomApi } from '@/core/api/roomApi';
import { updateSeenFeature } from '@/core/community/appTexts';
import { useAnswer } from '@/core/http/useAnswer';
import type { FeedItem } from '@/core/records/activityFeed';
import { type Id, sameId } from '@/core/records/common';
import type { SubRoom } from '@/core/records/rooms';
import { openResident } from '@/core/residents/openResident';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { MenuRow } from '@/ui/lists/MenuRow';
import { appImages } from '@/ui/theme/appImages';
import { ActivityFeedKeyDialog } from '@/ui/tv/ActivityFeedKeyDialog';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { TextButton } from '@/ui/widgets/TextButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { ActivityFeedItem } from './ActivityFeedItem';
import { ActivityFeedNowChart } from './ActivityFeedNowChart';
import { aggregateFeedData, keepTvEvent, latestPresence, stripWindow } from './feed.logic';
import { together, useFeed } from './useFeed';

interface Props {
  residentId: Id;
  room: SubRoom;
  /**
   * Both the key for this room in lastActivityMap and what decides whether its TV box can notice
   * people.
   */
  switchId: Id;
  now: DateTime;
  refresh: number;
}

function openFeed({ id }: SubRoom) {
  // FeedCards fills this list. A room that isn't in it opens its chart, and that includes a room
  // whose settings couldn't be read.
  const waiting = getState().activityFeed.roomsToSetup.some((room) => sameId(room.id, id));
  const screen = waiting ? routeNames.ACTIVITY_FEED_SETUP_WELCOME_SCREEN : routeNames.ACTIVITY_FEED_CHART_SCREEN;
  navigateTo('ACTIVITY_FEED_NAVIGATOR', { facility_sub_room_id: id, screen });
  // Not awaited, so opening the feed doesn't hang on this request.
  void updateSeenFeature('activity_timeline', 1);
}

/** What was going on in a room lately. */
export function FeedCard(props: Props) {
  const { room, now } = props;
  const phone = useSizeClass() === 'xs';
  const isNew = useAppSelector(({ user }) => user.newFeatures);
  // The answers share one load state but fail apart: if a strip fails, only the chart is dropped
  // and the newest event stays.
  const { latest, tv, people, watches } = useRoom(props);
  const [keyOpen, setKeyOpen] = useState(false);
  return (
    <Card rows>
      <MenuRow
        heading={`${room.name} Activity Feed`}
        imgIcon={appImages.business}
        tile="place"
        isNewFeature={isNew?.activity_feed}
        hideBSep
        onPress={() => openFeed(room)}
      />
      <View style={[styles.content, phone ? styles.phone : styles.wide]}>
        <View style={phone ? styles.underTitle : null}>
          {latest.data ? (
            <ActivityFeedItem item={aggregateFeedData(latest.data.data.filter(keepTvEvent))[0]} now={now} />
          ) : null}
          <LoadState
            part
            load={together(latest, tv, people)}
            failed={latest.failed ? 'The latest activity can’t be loaded.' : 'The last hours can’t be loaded.'}
          />
        </View>
        <ListItemSeparator />
        {isNew?.activity_timeline ? <MirunBadge isNew text="NEW" /> : null}
        {tv.failed || people.failed ? null : (
          <ActivityFeedNowChart now={now} tv={tv.data} people={people.data} watches={watches} />
        )}
        <TextButton title="Key" onPress={() => setKeyOpen(true)} />
      </View>
      <ActivityFeedKeyDialog isVisible={keyOpen} showActivity={watches} onClose={() => setKeyOpen(false)} />
    </Card>
  );
}

function notePresence(switchId: Id, lastSeen: FeedItem | undefined) {
  // Read from the store at the moment of writing, because several cards write to this one map in
  // turn and a copy from an earlier render could drop their entries. With an entry for switch 7,
  // noting switch 9 keeps both.
  const others = getState().navigation.resident?.lastActivityMap;
  dispatch(navigationActions.setLastActivityMap({ lastActivityMap: { ...others, [switchId]: lastSeen } }));
}

/** The newest events of the room, and those of the last hours: the TV's, and people's where the camera may look. */
function useRoom({ residentId, room, switchId, now, refresh }: Props) {
  // Has to come first, as its result decides whether the people's strip is wanted.
  const watches = useWatching({ residentId, room, switchId, refresh });
  const about = { residentId, roomId: room.id };
  // Shared by both strips, so that their bars cover the same hours.
  const strip = { ...about, window: stripWindow(now), ongoing: true };
  // A plain number compares by value, while two DateTime objects for the same moment would count
  // as different.
  const minute = now.toMillis();

  const latest = useFeed(about, refresh, minute);
  const tv = useFeed({ ...strip, kind: 'non_ambient' }, refresh, minute);
  const people = useFeed({ ...strip, kind: 'ambient', wanted: watches }, refresh, minute);

  // The room's card and the choice of a room for a call say who is there, as long as the user may know.
  const lastSeen = watches && people.data ? latestPresence(people.data.data) : undefined;
  // Before each new run the clean-up clears the entry under the old switchId, so a changed switch
  // leaves no stale person behind. Unmounting clears it as well.
  useEffect(() => {
    notePresence(switchId, lastSeen);
    return () => notePresence(switchId, undefined);
  }, [switchId, lastSeen]);
  return { latest, tv, people, watches };
}

/** Whether the room's TV box notices people: only some can, and only with the family's consent. */
function useWatching({ residentId, room, switchId, refresh }: Omit<Props, 'now'>) {
  const { data: enable } = useAnswer(
    () => roomApi.getVelmoraTvVisionSetting({ resident_id: residentId, facility_sub_room_id: room.id }),
    refresh,
  );
  // Undefined means that there is no answer yet, and the store then keeps what it had. An answer
  // other than true is stored as false.
  useEffect(() => {
    if (enable !== undefined)
      dispatch(activityFeedActions.setIsVelmoraTvVisionEnabled({ subRoomId: room.id, enable: enable === true }));
  }, [room.id, enable]);
  // The selector ignores the state it is given and asks openResident; placed here, it is asked
  // again when the store changes.
  const canSee = useAppSelector(() => openResident.isZorvekSwitch(switchId));
  // Reads the store and not `enable`, so a change dispatched elsewhere shows here without a new
  // request. The hook must stay left of &&: behind a false `canSee` it would be skipped, and hooks
  // have to run on every render.
  return useAppSelector(({ activityFeed }) => activityFeed.isVelmoraTvVisionEnabled[room.id] === true) && canSee;
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  phone: { paddingHorizontal: 16, paddingBottom: 12 },
  wide: { paddingLeft: 72, paddingRight: 24, paddingBottom: 16 },
  underTitle: { marginLeft: 48 },
});
