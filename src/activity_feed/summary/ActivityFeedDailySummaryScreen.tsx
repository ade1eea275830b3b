/*
 * Shows the totals and photos of one day in one room. The route names the room and the day, the
 * service is asked for the summary, and the answer's photos pass through the user's own deletions
 * before they are drawn. The totals wait for the answer, with LoadState in their place until then,
 * while the important text comes from the store and doesn't depend on it. Pressing a photo opens
 * it by itself.
 */
import { StyleSheet, View } from 'react-native';

import { roomApi } from '@/core/api/roomApi';
import { camMsgs } from '@/core/config/options';
import { ask } from '@/core/dialogs/ask';
import { useAnswer } from '@/core/http/useAnswer';
import type { SummaryPhoto } from '@/core/records/activityFeed';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { currentTimeInTimeZone, getTimeInTimeZone } from '@/core/time/communityTime';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { BulletLine } from '@/ui/text/BulletLine';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { openPhoto } from '../openPhoto';
import { mediaEntry } from '../shared/pictures/media.logic';
import { useDeletions } from '../useDeletions';
import { useFeedRoom } from '../useFeedRoom';

/**
 * Opened from the link in the presence lines; nothing depends on the answer, so the result is
 * dropped.
 */
const explainActivity = () =>
  void ask({
    body: [
      'Activity is detected when one person is in the line of sight of the VelmoraTV Hub camera and that person is NOT sitting/lying down.',
    ],
  });

/** What the service says about a day in a room, with its photos. */
export function ActivityFeedDailySummaryScreen() {
  const { facility_sub_room_id, dateString } = useRouteParams('ACTIVITY_FEED_DAILY_SUMMARY_SCREEN');
  const room = useFeedRoom(facility_sub_room_id);
  // Without a date in the route the present day is shown.
  const date = dateString ? getTimeInTimeZone(dateString) : currentTimeInTimeZone();
  // The room and the date string are passed as the values that the question depends on, not
  // `date`, which is worked out anew at each render. An invalid date has no ISO form and is sent
  // as an empty string.
  const load = useAnswer(
    () =>
      roomApi.getActivityFeedDailySummary({
        resident_id: room.residentId,
        facility_sub_room_id: room.roomId,
        date: date.toISO() ?? '',
      }),
    room.roomId,
    dateString,
  );
  // Until there is an answer both are undefined, and the code below treats that as no lines and no
  // photos.
  const { summary, multimedia } = load.data ?? {};
  // A photo deleted since the load keeps its media but gets "media_deleted" as its `other_info`,
  // so it turns into a reason in its place. If the first photo has expired, a single notice stands
  // for the whole list.
  const photos = useDeletions(multimedia ?? []);
  const important = useAppSelector(({ activityFeed }) => activityFeed.activityInfo.activity_feed_important_text);

  return (
    <Screen headerTitle={`${room.name} Daily Summary`}>
      <PageColumn>
        <MirunHeading style={styles.heading}>{`${date.toFormat('EEEE MMM dd, yyyy')} Totals`}</MirunHeading>
        {load.data ? (
          <>
            {summary?.activity ? (
              <Totals heading="Presence Summary:" lines={summary.activity} onActivityPress={explainActivity} />
            ) : null}
            <Totals heading="TV Summary:" lines={summary?.tv ?? []} />
          </>
        ) : (
          <LoadState load={load} failed="The summary can’t be loaded." />
        )}
        {important ? <MirunText style={[textStyles.body, styles.important]}>{important}</MirunText> : null}
        {photos[0]?.other_info === 'media_expired' ? (
          <Reason text={camMsgs.activityFeed.media_expired} />
        ) : (
          photos.map((photo) => (
            <Photo key={photo.id} photo={photo} onPress={() => openPhoto(mediaEntry(photo), room.roomId)} />
          ))
        )}
      </PageColumn>
    </Screen>
  );
}

interface TotalsProps {
  heading: string;
  lines: readonly string[];
  /**
   * Given for the presence lines only; without it no line gets a link.
   */
  onActivityPress?: () => void;
}

/**
 * Checks at run time what the type promises, since a line that isn't text would break the
 * `includes` below.
 */
const isText = (line: unknown) => typeof line === 'string';

/**
 * The word "Activity" becomes a link just in lines that contain "Activity was detected". The
 * heading is drawn even when there are no lines. The lines have no ids, so their index is the key.
 */
const Totals = ({ heading, lines, onActivityPress }: TotalsProps) => (
  <View style={styles.totals}>
    <MirunText style={textStyles.section}>{heading}</MirunText>
    {lines.filter(isText).map((line, index) => (
      <BulletLine
        key={index}
        text={line}
        style={textStyles.message}
        {...(onActivityPress && line.includes('Activity was detected')
          ? { linkText: 'Activity', onlinkURLPress: onActivityPress }
          : null)}
      />
    ))}
  </View>
);

/**
 * The picture needs both the "media_uploaded" state and an address; otherwise the words for its
 * state take its place, while caption and time stay below in either case.
 */
function Photo({ photo, onPress }: { photo: SummaryPhoto; onPress: () => void }) {
  // The empty default gives the lookup in `camMsgs` a string key when the state is missing.
  const { other_info = '', media, media_caption, media_caption_time } = photo;
  return (
    <View style={styles.photo}>
      {other_info === 'media_uploaded' && media?.url ? (
        <MirunPressable
          style={styles.whole}
          onPress={onPress}
          accessibilityLabel={`Open the photo${media_caption ? `: ${media_caption}` : ''}`}
        >
          <MirunImage source={{ uri: media.url }} style={styles.picture} />
        </MirunPressable>
      ) : (
        <Reason text={camMsgs.activityFeed[other_info]} />
      )}
      <MirunText style={textStyles.body}>{media_caption}</MirunText>
      <MirunText style={textStyles.small}>{media_caption_time}</MirunText>
    </View>
  );
}

/**
 * Without a text the grey box still appears, at its minimum height.
 */
const Reason = ({ text }: { text: string | undefined }) => (
  <View style={styles.reason}>
    <MirunText style={[textStyles.body, styles.light]}>{text}</MirunText>
  </View>
);

/**
 * A remote image brings no size of its own to the layout, so the 16:9 ratio gives it a height: 320
 * wide becomes 180 high.
 */
const styles = StyleSheet.create({
  heading: { fontSize: 24, lineHeight: 32 },
  totals: { gap: 8, marginTop: 16 },
  important: { color: colors.remote_3 },
  photo: { alignItems: 'center' },
  whole: { width: '100%' },
  picture: { width: '100%', aspectRatio: 16 / 9, borderRadius: 6 },
  reason: {
    alignSelf: 'stretch',
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    borderRadius: 6,
    backgroundColor: colors.gray_3,
  },
  light: { color: colors.white, textAlign: 'center' },
});
