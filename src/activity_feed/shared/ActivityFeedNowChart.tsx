/*
 * Draws a bar for the TV and, where the room is watched, one for people, with a thin line at the
 * present moment and hours underneath. stripSegments turns events into coloured stretches in
 * minutes, and `percent` turns minutes into positions, so bars and line share one scale. The
 * component keeps no clock of its own: a new `now` redraws it.
 */
import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/ui/theme/colors';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { describeBar } from './describeBar';
import { type FeedColumn, stripSegments, stripWindow } from './feed.logic';
import type { Events } from './useFeed';

interface Props {
  now: DateTime;
  /** Absent while they aren't known. */
  tv: Events | undefined;
  /**
   * Undefined leaves an empty bar under its title, whereas `watches` being false takes the bar
   * away altogether.
   */
  people: Events | undefined;
  /** Whether anybody watches who is in the room. */
  watches: boolean;
}

/**
 * The length of the whole strip. Positions are minutes counted from the start that stripWindow
 * gives, so this number and that window must fit together.
 */
const MINUTES = 180;
/**
 * 45 minutes give 25%, and 180 give 100%.
 */
const percent = (minutes: number): `${number}%` => `${(minutes / MINUTES) * 100}%`;

/** The TV and the people in a room over the last hours, up to now. */
export function ActivityFeedNowChart({ now, tv, people, watches }: Props) {
  const phone = useSizeClass() === 'xs';
  // The line stands at the minutes gone since this start: 135 of them would put it at 75%.
  const { start } = stripWindow(now);
  return (
    <View style={phone ? null : styles.wide}>
      <View style={styles.bars}>
        <Bar title="TV State" height={16} events={tv} column="tv" now={now} />
        {watches ? <Bar title="Presence" height={24} events={people} column="activity" now={now} /> : null}
        <View style={[styles.now, { left: percent(now.diff(start, 'minutes').minutes) }]} aria-hidden>
          <View style={styles.dot} />
        </View>
      </View>
      <View style={styles.hours}>
        {[-2, -1, 0, 1].map((hours) => (
          <MirunText key={hours} style={styles.hour}>
            {now.plus({ hours }).toFormat('h a')}
          </MirunText>
        ))}
      </View>
    </View>
  );
}

const Bar = ({
  title,
  height,
  events,
  column,
  now,
}: {
  title: string;
  height: number;
  events: Events | undefined;
  column: FeedColumn;
  now: DateTime;
}) => {
  // Unknown events leave just the title as the label. Known events without a stretch to draw are
  // read out as "no data".
  const segments = events ? stripSegments(events.data, column, now, events.until) : [];
  return (
    <View>
      <MirunText style={styles.title}>{title}</MirunText>
      <View
        style={[styles.bar, { height }]}
        role="img"
        accessibilityLabel={events ? `${title}: ${describeBar(segments)}` : title}
      >
        {segments.map(({ id, from, minutes, color }) => (
          <View
            key={id}
            style={[
              styles.segment,
              { left: percent(from), width: percent(minutes), backgroundColor: color && colors[color] },
            ]}
          />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  wide: { width: 311 },
  bars: { gap: 12 },
  title: { fontSize: 12, lineHeight: 16, color: colors.gray_2 },
  bar: { marginTop: 2, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.warm_white_8 },
  segment: { position: 'absolute', top: 0, bottom: 0 },
  now: { position: 'absolute', top: 16, bottom: 0, width: 1, backgroundColor: colors.warm_black_1 },
  dot: {
    position: 'absolute',
    top: -3,
    left: -2.5,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.warm_black_1,
  },
  hours: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 4 },
  hour: { fontSize: 10, lineHeight: 14, color: colors.warm_white_1 },
});
