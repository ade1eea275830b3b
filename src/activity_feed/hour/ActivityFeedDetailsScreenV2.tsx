import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FeedItem } from '@/core/records/activityFeed';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { currentTimeInTimeZone, getTimeInTimeZone } from '@/core/time/communityTime';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import { openPhoto } from '../openPhoto';
import { EventMapping } from '../shared/EventMapping';
import { mediaEntry } from '../shared/pictures/media.logic';
import { type FeedRoom, useFeedRoom } from '../useFeedRoom';
import { FeedDisclaimer } from './FeedDisclaimer';
import { FeedPhoto } from './FeedPhoto';
import { hourTitle } from './hour.logic';
import { useHour } from './useHour';

/** Everything that happened in a room within an hour. */
export function ActivityFeedDetailsScreenV2() {
  const { facility_sub_room_id, startTimestamp } = useRouteParams('ACTIVITY_FEED_DETAILS_SCREEN_V2');
  const room = useFeedRoom(facility_sub_room_id);
  const [present] = useState(() => currentTimeInTimeZone().startOf('hour').toUnixInteger());
  const start = Number(startTimestamp) || present;
  // A notice may bring another hour while this one is open.
  return <Hour key={`${room.roomId} ${start}`} room={room} startTimestamp={start} />;
}

function Hour({ room, startTimestamp }: { room: FeedRoom; startTimestamp: number }) {
  const { start, end, isCurrent, load, items } = useHour(room, startTimestamp);
  const list = useRef<FlashListRef<FeedItem>>(null);
  const newest = items.at(-1)?.id;
  useEffect(() => {
    if (!isCurrent || newest === undefined) return undefined;
    const timer = setTimeout(() => void list.current?.scrollToEnd({ animated: true }), 500);
    return () => clearTimeout(timer);
  }, [newest, isCurrent]);

  const openEvent = (item: FeedItem) => {
    dispatch(activityFeedActions.setRefetchData(false));
    openPhoto(mediaEntry(item), room.roomId);
  };
  return (
    <Screen headerTitle={hourTitle(start, end)} disableSV>
      <FlashList
        ref={list}
        data={items}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View style={styles.top}>
            <FeedDisclaimer />
            {isCurrent ? <MirunText style={textStyles.small}>Updated every minute</MirunText> : null}
            <ListItemSeparator />
          </View>
        }
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={<LoadState load={load} failed="This hour can’t be loaded." empty="No activity" />}
        renderItem={({ item }) => (
          <View style={styles.event}>
            <MirunText style={textStyles.small}>{getTimeInTimeZone(item.event_time).formatTZ('hh:mm a TZ')}</MirunText>
            <EventMapping item={item} />
            <FeedPhoto item={item} onPress={() => openEvent(item)} />
          </View>
        )}
      />
    </Screen>
  );
}

const Separator = () => <ListItemSeparator margin={10} />;

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingVertical: 16 },
  top: { gap: 12, marginBottom: 12 },
  event: { gap: 8 },
});
