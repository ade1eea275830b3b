/*
 * Shows one event with its day and time above it, or a plain line when there is none. The moment
 * `now` comes from the caller, so the card's text and its chart go by the same clock.
 */
import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import type { FeedItem } from '@/core/records/activityFeed';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { EventMapping } from './EventMapping';
import { dayAndTime } from './feed.logic';

/** What happened last, and when. */
export const ActivityFeedItem = ({ item, now }: { item: FeedItem | undefined; now: DateTime }) =>
  item ? (
    <View style={styles.item}>
      <MirunText style={textStyles.small}>{dayAndTime(item.event_time, now)}</MirunText>
      <EventMapping item={item} />
    </View>
  ) : (
    <MirunText style={textStyles.body}>No activity</MirunText>
  );

const styles = StyleSheet.create({ item: { gap: 4 } });
