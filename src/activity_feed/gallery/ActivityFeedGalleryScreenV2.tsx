import { useNavigation } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { downloadImage } from '@/core/media/downloads';
import type { FeedMediaEntry } from '@/core/records/activityFeed';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { useAppSelector } from '@/core/store/appStore';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';

import { hasPhoto, MirunPictures, type PictureAction } from '../shared/pictures/MirunPictures';
import { useFeedRoom } from '../useFeedRoom';
import { ConfirmationDialog } from './ConfirmationDialog';
import { deletionLine, eventLabel, viewerPicture, whenTaken } from './gallery.logic';
import { useDeletion } from './useDeletion';
import { useGallery } from './useGallery';

/** What zooms is large. */
const PhotoAlone = lazy(async () => ({ default: (await import('./PhotoAlone')).PhotoAlone }));

const showAlone = (alone: boolean) => void dispatch(activityFeedActions.setIsImageFullScreen(alone));

/** The photos of a room's events, one at a time. */
export function ActivityFeedGalleryScreenV2() {
  const { facility_sub_room_id } = useRouteParams('ACTIVITY_FEED_GALLERY_SCREEN');
  const room = useFeedRoom(facility_sub_room_id);
  const { goBack } = useNavigation();
  const { list, index, current, loading, step, patch } = useGallery(room);
  const { deleting, deleteOne, deleteAll } = useDeletion(room, patch);
  const [confirming, setConfirming] = useState(false);
  const alone = useAppSelector(({ activityFeed }) => activityFeed.isImageFullScreen);
  useEffect(() => () => showAlone(false), []);

  const picture = current && viewerPicture(current, index);
  const photo = picture && hasPhoto(picture) ? picture.picture_url : undefined;
  const header = {
    headerTitle: `${room.name} Activity Feed Photos`,
    onGoBack: () => (alone ? showAlone(false) : goBack()),
  };
  if (alone && photo) {
    return (
      <Screen {...header} disableSV style={styles.black} containerStyle={styles.alone}>
        <Suspense fallback={<MirunLoadingView />}>
          <PhotoAlone uri={photo} onPress={() => showAlone(false)} />
        </Suspense>
      </Screen>
    );
  }

  const report = (entry: FeedMediaEntry) => {
    dispatch(activityFeedActions.setRefetchData(false));
    dispatch(activityFeedActions.setMedia(entry.url ?? null));
    dispatch(activityFeedActions.setFeedItem([entry]));
    navigateTo('ACTIVITY_FEED_FALSE_DETECTION', { facility_sub_room_id });
  };
  const actions: PictureAction[] = [];
  if (photo && current?.event_type === 'user_presence' && !current.feedback_added)
    actions.push({ title: 'Report False Detection', icon: 'false_detection', onPress: () => report(current) });
  if (photo)
    actions.push({
      title: 'Download photo',
      onPress: () => void downloadImage(photo, `image_${current?.id ?? 'download'}.png`),
    });
  actions.push({ title: 'Delete All Activity Feed Photos', onPress: () => setConfirming(true) });

  return (
    <Screen {...header} loading={loading || deleting}>
      {current ? (
        <View style={styles.page}>
          <MirunPictures
            type="activityFeed"
            currImage={picture}
            dataLength={list.length}
            onBackArrowPress={() => step(-1)}
            onRightArrowPress={() => step(1)}
            onPhotoPress={() => showAlone(true)}
            onDelete={() => void deleteOne(current.id)}
            actions={actions}
          >
            <About entry={current} />
          </MirunPictures>
        </View>
      ) : (
        <MirunText style={[textStyles.message, styles.none]}>This photo is no longer here.</MirunText>
      )}
      <ConfirmationDialog
        visible={confirming}
        heading="Delete all Activity Feed photos?"
        body={[
          'All Activity Feed photos will be permanently deleted.',
          'Please acknowledge that you understand by typing “DELETE” below to proceed.',
        ]}
        boldText={['DELETE']}
        verifiedTxt="DELETE"
        submitBtnTxt="Delete All Photos"
        confirmationHandler={() => {
          setConfirming(false);
          void deleteAll();
        }}
        onClose={() => setConfirming(false)}
      />
    </Screen>
  );
}

/** What the TV box had noticed, and when. */
function About({ entry }: { entry: FeedMediaEntry }) {
  const { texts } = useServerTexts<Record<string, string>>('event_type_to_name');
  const sittingHours = useAppSelector(({ activityFeed }) => activityFeed.sittingHours);
  const lines = [eventLabel(texts?.[entry.event_type], sittingHours), whenTaken(entry.event_time), deletionLine(entry)];
  return (
    <View style={styles.about} aria-live="polite">
      {lines.map((line, at) =>
        line ? (
          <MirunText key={at} style={at ? textStyles.body : textStyles.strong}>
            {line}
          </MirunText>
        ) : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 24 },
  alone: { justifyContent: 'center' },
  black: { backgroundColor: colors.black },
  none: { padding: 24, textAlign: 'center' },
  about: { alignSelf: 'stretch', paddingHorizontal: 16 },
});
