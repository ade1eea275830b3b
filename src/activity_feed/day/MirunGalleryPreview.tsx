/*
 * Shows the photos of an hour as a short strip: the newest with its time, up to three more, and a
 * number for those left over. An hour without photos renders nothing.
 */
import { StyleSheet, View } from 'react-native';

import type { FeedMediaEntry } from '@/core/records/activityFeed';
import { byMoment } from '@/core/time/clockReading';
import { getTimeInTimeZone } from '@/core/time/communityTime';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { lacksPhoto } from './day.logic';

const STACK = 3;

/** The photos of an hour, the newest first with its time, the next ones beneath each other. */
export function MirunGalleryPreview({ images }: { images: readonly FeedMediaEntry[] }) {
  // Sorts a copy, because sort works in place and the array belongs to the caller. The swapped
  // arguments put the latest first.
  const [newest, ...others] = [...images].sort((one, other) => byMoment(other.event_time, one.event_time));
  if (!newest) return null;
  // Exactly two further photos stand side by side. With three or more, each after the first is
  // pulled 35 to the left over its neighbour, and the falling zIndex keeps the newer one on top.
  const apart = others.length === 2;
  // Zero or negative when all fit. Six photos leave five others, of which three are shown,
  // followed by +2.
  const hidden = others.length - STACK;
  return (
    <View style={styles.strip}>
      <View>
        <Tile entry={newest} />
        <MirunText style={textStyles.small}>{getTimeInTimeZone(newest.event_time).toFormat('h:mm a')}</MirunText>
      </View>
      {others.slice(0, STACK).map((entry, index) => (
        <View key={entry.id} style={{ zIndex: -index, marginLeft: index && !apart ? -35 : 0 }}>
          <Tile entry={entry} />
        </View>
      ))}
      {hidden > 0 ? <MirunText style={[textStyles.body, styles.more]}>{`+${hidden}`}</MirunText> : null}
    </View>
  );
}

/**
 * An entry that lacksPhoto picks out gets a crossed-out camera tile of the same size, so the strip
 * keeps its spacing.
 */
const Tile = ({ entry }: { entry: FeedMediaEntry }) =>
  lacksPhoto(entry) ? (
    <View style={[styles.tile, styles.noPhoto]}>
      <MirunImage source={appImages.no_camera} tintColor={colors.white} style={styles.icon} />
    </View>
  ) : (
    <View style={styles.tile}>
      <MirunImage source={{ uri: entry.url ?? '' }} style={styles.photo} accessibilityLabel="Photo" />
    </View>
  );

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 4, zIndex: 0 },
  tile: {
    width: 53,
    height: 40,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: colors.white,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  noPhoto: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.gray_2 },
  icon: { width: 20, height: 20 },
  photo: { width: '100%', height: '100%' },
  more: { lineHeight: 40, marginLeft: 4 },
});
