/*
 * Draws one hour of the day chart: its label, a TV column, an optional presence column, the event
 * count with photos, and the line of the present minute. Everything is placed absolutely inside a
 * row of fixed height, so minutes are turned into pixels by one scale that the bars and the line
 * share. The chart also uses topOfRow to scroll, which therefore has to agree with the heights the
 * rows really get.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FeedMediaEntry } from '@/core/records/activityFeed';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable, PressableWithoutFeedback } from '@/ui/widgets/pressables';

import { describeBar } from '../shared/describeBar';
import { eventColorSelector, type FeedColumn } from '../shared/feed.logic';
import type { FeedSegment } from './day.logic';
import { MirunGalleryPreview } from './MirunGalleryPreview';

const HOUR = 120;
/**
 * Extra room above the first hour and below the last, where the columns get their rounded ends and
 * the outer labels find space.
 */
const CAP = 24;
const LINE = 1;
const LAST = 23;

/**
 * Rows 0 and 23 are 120 + 1 + 24 = 145 high, the others 121.
 */
const heightOfRow = (hour: number) => HOUR + LINE + (hour === 0 || hour === LAST ? CAP : 0);
/**
 * Adds up the rows above, so it must change together with heightOfRow. Only the cap of row 0 lies
 * above later rows: row 5 starts at 5 * 121 + 24 = 629.
 */
export const topOfRow = (hour: number) => hour * (HOUR + LINE) + (hour > 0 ? CAP : 0);

/** Where the columns stand, from the left edge of the rows. */
export const columns = { tv: { left: 38, width: 12 }, activity: { left: 54, width: 20 } };

/**
 * Twelve-hour names: 0 gives 12 AM, 12 gives 12 PM and 13 gives 1 PM.
 */
const nameOf = (hour: number) => `${hour % 12 || 12} ${hour < 12 ? 'AM' : 'PM'}`;

interface Props {
  hour: number;
  /** 60, but for the nights in which the clocks change. */
  length: number;
  tv: readonly FeedSegment[];
  /** Absent: nobody watches who is in the room. */
  presence?: readonly FeedSegment[];
  count: number;
  photos: readonly FeedMediaEntry[];
  /** Minutes into the hour, in the row of the present minute. */
  now?: number;
  onColumnPress: () => void;
  /**
   * Receives the hour, so that one function can serve all rows and memo isn't defeated by a new
   * closure for each.
   */
  onPress: (hour: number) => void;
}

/** One hour of the day: its bars, and how much happened. */
export const HourRow = memo(function HourRow(props: Props) {
  const { hour, length, tv, presence, count, photos, now, onColumnPress, onPress } = props;
  // Pixels per minute, stretched so that any length fills the same 120: 60 minutes give 2, 120
  // minutes give 1. A length of 0 counts as 60, which avoids dividing by zero.
  const scale = HOUR / (length || 60);
  // Minute 0 of the first row lies below its cap, so the line and the events shift down by it. At
  // 12:15 AM the line stands at 24 + 15 * 2 = 54.
  const cap = hour === 0 ? CAP : 0;
  const bar = { hour, scale, onPress: onColumnPress };
  return (
    <View style={{ height: heightOfRow(hour) }}>
      <MirunText style={[styles.label, { top: hour === 0 ? 17 : -8 }]}>{nameOf(hour)}</MirunText>
      {hour === LAST ? <MirunText style={[styles.label, { bottom: 15 }]}>{nameOf(0)}</MirunText> : null}
      <HourItem {...bar} type="tv" hourData={tv} />
      {presence ? <HourItem {...bar} type="activity" hourData={presence} /> : null}
      <View style={[styles.events, { top: cap, left: presence ? 78 : 54 }]}>
        {count > 0 ? (
          <MirunPressable
            style={styles.press}
            onPress={() => onPress(hour)}
            accessibilityLabel={`${nameOf(hour)}: ${inWords(count)}`}
          >
            <View style={styles.what}>
              <MirunText style={textStyles.body}>{inWords(count)}</MirunText>
              <MirunGalleryPreview images={photos} />
            </View>
            <MirunIcon name="chevron-right" size={48} width={24} height={24} iconColor={colors.teal_3} />
          </MirunPressable>
        ) : null}
      </View>
      {now === undefined ? null : (
        <View style={[styles.now, { top: cap + now * scale }]} aria-hidden>
          <View style={styles.dot} />
        </View>
      )}
    </View>
  );
});

const inWords = (count: number) => `${count} ${count === 1 ? 'event' : 'events'} occurred during this hour.`;

interface HourItemProps {
  hour: number;
  scale: number;
  type: FeedColumn;
  hourData: readonly FeedSegment[];
  onPress: () => void;
}

/** An hour of one column. Fingers open the key here; keyboards do at the column's title. */
function HourItem({ hour, scale, type, hourData, onPress }: HourItemProps) {
  // Colours are worked out once, for the spoken description and the drawn bars alike. Segments
  // without length reach the description but aren't drawn. In row 0 at scale 2, a segment from
  // minute 10 lasting 15 gets top 44 and height 30.
  const bars = hourData.map((segment) => ({ ...segment, color: eventColorSelector(segment, type) }));
  return (
    <PressableWithoutFeedback
      onPress={onPress}
      tabIndex={-1}
      role="img"
      accessibilityLabel={`${type === 'tv' ? 'TV State' : 'Presence'}, ${nameOf(hour)}: ${describeBar(bars)}`}
      style={[
        styles.column,
        columns[type],
        { height: heightOfRow(hour) - LINE },
        hour === 0 ? styles.first : null,
        hour === LAST ? styles.last : null,
      ]}
    >
      {bars.map(({ id, from, minutes, color }) =>
        minutes > 0 ? (
          <View
            key={id}
            style={[
              styles.bar,
              {
                top: (hour === 0 ? CAP : 0) + from * scale,
                height: minutes * scale,
                backgroundColor: color && colors[color],
              },
            ]}
          />
        ) : null,
      )}
    </PressableWithoutFeedback>
  );
}

/**
 * The column clips its bars, so none spills past the rounded ends. The dot is 6 high and sits at
 * -2.5, which puts its centre at 0.5, the middle of the 1 high line.
 */
const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    left: 0,
    width: 34,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'right',
    color: colors.gray_2,
  },
  column: { position: 'absolute', top: 0, overflow: 'hidden', backgroundColor: colors.warm_white_8 },
  first: { borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  last: { borderBottomLeftRadius: 6, borderBottomRightRadius: 6 },
  bar: { position: 'absolute', left: 0, right: 0 },
  events: {
    position: 'absolute',
    right: 0,
    height: HOUR + LINE,
    borderBottomWidth: LINE,
    borderBottomColor: colors.light_ochre_6,
  },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 8 },
  what: { flex: 1, gap: 4 },
  now: { position: 'absolute', left: columns.tv.left, right: 0, height: 1, backgroundColor: colors.warm_black_1 },
  dot: {
    position: 'absolute',
    top: -2.5,
    left: -3,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.warm_black_1,
  },
});
