import { useCallback, useDeferredValue, useMemo, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable, PressRoom } from '@/ui/widgets/pressables';

import type { FeedColumn } from '../shared/feed.logic';
import { type FeedDay, hourRow, type HourSpan, rowOfNow } from './day.logic';
import { columns, HourRow, topOfRow } from './HourRow';

const MARGIN = 16;

interface Props {
  isLoading: boolean;
  hours: readonly HourSpan[];
  tv: FeedDay;
  /** Absent: nobody watches who is in the room. */
  presence: FeedDay | undefined;
  /** Today, the present moment. */
  now: number | undefined;
  onColumnPress: () => void;
  onHourPress: (startTimestamp: number) => void;
}

/** A day of a room, hour by hour. All of its hours are there at once: a keyboard reaches each of them. */
export function ActivityFeedChart({ isLoading, now, onColumnPress, onHourPress, ...day }: Props) {
  const list = useRef<ScrollView>(null);
  // Today opens with the present hour in sight.
  const scrolled = useRef(false);
  const current = now === undefined ? undefined : rowOfNow(day.hours, now);
  const scrollToNow = () => {
    if (!scrolled.current && current)
      list.current?.scrollTo({ y: topOfRow(Math.max(current.row - 2, 0)), animated: false });
    scrolled.current = true;
  };

  // A busy day has hundreds of bars: they are drawn bit by bit, between whatever else there is to do.
  const hours = useDeferredValue(day.hours);
  const tv = useDeferredValue(day.tv);
  const presence = useDeferredValue(day.presence);
  const rows = useMemo(() => hours.map((_, hour) => hourRow(hour, tv, presence)), [hours, tv, presence]);
  const open = useCallback((hour: number) => onHourPress(hours[hour]!.start / 1000), [hours, onHourPress]);
  return (
    <View style={styles.chart}>
      <ScrollView ref={list} contentContainerStyle={styles.rows} onContentSizeChange={scrollToNow}>
        {rows.map(({ count, photos }, hour) => (
          <HourRow
            key={hour}
            hour={hour}
            length={(hours[hour]!.end - hours[hour]!.start) / 60_000}
            tv={tv.hourlyActivies[hour]!}
            presence={presence?.hourlyActivies[hour]}
            count={count}
            photos={photos}
            now={current?.row === hour ? current.minutes : undefined}
            onColumnPress={onColumnPress}
            onPress={open}
          />
        ))}
      </ScrollView>
      <ColumnLabel column="tv" text="TV State" onPress={onColumnPress} />
      {presence ? <ColumnLabel column="activity" text="Presence" onPress={onColumnPress} /> : null}
      {isLoading ? <MirunLoadingView /> : null}
    </View>
  );
}

/** Stays in place while the hours scroll, and leads to the key. */
const ColumnLabel = ({ column, text, onPress }: { column: FeedColumn; text: string; onPress: () => void }) => (
  <MirunPressable
    onPress={onPress}
    accessibilityLabel={`${text}: what the colours mean`}
    style={[styles.strip, { left: MARGIN + columns[column].left, width: columns[column].width }]}
  >
    <PressRoom width={columns[column].width} height={LENGTH} />
    <MirunText style={styles.label}>{text}</MirunText>
  </MirunPressable>
);

const LENGTH = 69;

const styles = StyleSheet.create({
  chart: { flex: 1, width: '100%' },
  rows: { paddingHorizontal: MARGIN, paddingBottom: MARGIN },
  strip: {
    position: 'absolute',
    top: 24,
    height: LENGTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.gray_2,
  },
  label: {
    width: LENGTH,
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'center',
    color: colors.white,
    transform: [{ rotate: '-90deg' }],
  },
});
