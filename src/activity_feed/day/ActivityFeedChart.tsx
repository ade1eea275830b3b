import { useCallback, useEffect, useMemo, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable, PressRoom } from '@/ui/widgets/pressables';

import type { FeedColumn } from '../shared/feed.logic';
import { type FeedDay, hourRow, type HourSpan, rowOfNow } from './day.logic';
import { columns, heightOfRow, HourRow, topOfRow } from './HourRow';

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

/** A day of a room, hour by hour. */
export function ActivityFeedChart({ isLoading, hours, tv, presence, now, onColumnPress, onHourPress }: Props) {
  const list = useRef<FlatList>(null);
  const current = now === undefined ? undefined : rowOfNow(hours, now);
  useScrollOnce(list, current?.row);

  const rows = useMemo(() => hours.map((_, hour) => hourRow(hour, tv, presence)), [hours, tv, presence]);
  const open = useCallback((hour: number) => onHourPress(hours[hour]!.start / 1000), [hours, onHourPress]);
  return (
    <View style={styles.chart}>
      <FlatList
        ref={list}
        data={rows}
        extraData={current?.minutes}
        keyExtractor={(_, hour) => String(hour)}
        getItemLayout={(_, index) => ({ index, length: heightOfRow(index), offset: topOfRow(index) })}
        initialNumToRender={8}
        windowSize={3}
        contentContainerStyle={styles.rows}
        renderItem={({ item, index }) => (
          <HourRow
            hour={index}
            length={(hours[index]!.end - hours[index]!.start) / 60_000}
            tv={tv.hourlyActivies[index]!}
            presence={presence?.hourlyActivies[index]}
            count={item.count}
            photos={item.photos}
            now={current?.row === index ? current.minutes : undefined}
            onColumnPress={onColumnPress}
            onPress={open}
          />
        )}
      />
      <ColumnLabel column="tv" text="TV State" onPress={onColumnPress} />
      {presence ? <ColumnLabel column="activity" text="Presence" onPress={onColumnPress} /> : null}
      {isLoading ? <MirunLoadingView /> : null}
    </View>
  );
}

/** Today opens with the present hour in sight. */
function useScrollOnce(list: React.RefObject<FlatList | null>, row: number | undefined) {
  const wanted = useRef(row);
  useEffect(() => {
    wanted.current = row;
  });
  useEffect(() => {
    const timer = setTimeout(() => {
      if (wanted.current === undefined) return;
      list.current?.scrollToOffset({ offset: topOfRow(Math.max(wanted.current - 2, 0)), animated: true });
    }, 1000);
    return () => clearTimeout(timer);
  }, [list]);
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
