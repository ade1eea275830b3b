/*
 * Draws one of three things for an event: its photo, a message in a grey box, or nothing. The
 * photo needs both a url and the state `media_uploaded`; in other cases `other_info` is looked up
 * among the camera messages. The caller's `onPress` serves the photo and the pressable messages
 * alike.
 */
import { StyleSheet, View } from 'react-native';

import { camMsgs } from '@/core/config/options';
import type { FeedItem } from '@/core/records/activityFeed';
import { useAppSelector } from '@/core/store/appStore';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { ReportedMark } from '../shared/pictures/ReportedMark';

/** The photo of an event, or why there is none. */
export function FeedPhoto({ item, onPress }: { item: FeedItem; onPress: () => void }) {
  const { device, width } = useAppSelector(({ layout }) => layout);
  // These two get a 16:9 height from the layout's width, so 360 gives 202.5; other devices use the
  // fixed sizes in `styles`.
  const phone = device === 'xs' || device === 'sm';
  const { other_info = '', media, feedback_added } = item;
  if (media?.url && other_info === 'media_uploaded') {
    return (
      <MirunPressable onPress={onPress} accessibilityLabel="Open the photo" style={phone ? null : styles.wide}>
        <MirunImage source={{ uri: media.url }} style={phone ? { height: (width * 9) / 16 } : styles.large} />
        {feedback_added ? <ReportedMark /> : null}
      </MirunPressable>
    );
  }
  // `media_uploaded` without a url ends up here too, and draws nothing unless it has a message.
  const reason = camMsgs.activityFeed[other_info];
  if (!reason) return null;
  const box = (
    <View style={styles.reason}>
      <MirunText style={[textStyles.body, styles.words]}>{reason}</MirunText>
    </View>
  );
  // With `media_expired` the box is plain and can't be pressed.
  return other_info === 'media_expired' ? box : <MirunPressable onPress={onPress}>{box}</MirunPressable>;
}

const styles = StyleSheet.create({
  wide: { width: 756, maxWidth: '100%' },
  large: { width: '100%', height: 421 },
  reason: {
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.gray_3,
  },
  words: { color: colors.white, textAlign: 'center' },
});
