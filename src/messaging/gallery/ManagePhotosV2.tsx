import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';

import { isCommunityAdmin, isUserAnAdmin } from '@/core/access/roles';
import type { chatMessage } from '@/core/records/chat';
import { type Id, sameId } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { userActions } from '@/core/store/user';
import { FilterAndSortV2 } from '@/ui/filters/FilterAndSortV2';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { getVideoDuration, type MediaType } from '../shared/media/media.logic';
import { EVERYONE } from './gallery.logic';
import { GalleryTile } from './GalleryTile';
import { useGallery } from './useGallery';
import { useSenders } from './useSenders';

interface Props {
  residentId: Id;
  chatRoomId: Id;
  /** The user's own chat contact. */
  userChatId: Id | undefined;
  mediaType: MediaType;
  /** Shown first. */
  mediaInProgress?: readonly mediaUploadItem[];
  cancelUpload?: (id: Id) => void;
  hideAddBtn?: boolean;
}

type Entry = mediaUploadItem | chatMessage;
const isMediaUploading = (entry: Entry): entry is mediaUploadItem => 'fileName' in entry;

const GAP = 12;
const LARGEST_TILE = 188;
const noUploads: readonly mediaUploadItem[] = [];

/** What was sent to a resident, and which of the photos their TV shows in its slideshow. */
export function ManagePhotosV2(props: Props) {
  const {
    residentId,
    chatRoomId,
    userChatId,
    mediaType,
    mediaInProgress = noUploads,
    cancelUpload,
    hideAddBtn,
  } = props;
  const navigation = useNavigation();
  const resident = useAppSelector((state) => residentSelector(state.resident, residentId));
  const role = useAppSelector(({ user }) => user.profile?.role);
  const size = useSizeClass();
  const narrow = size === 'xs' || size === 'sm';
  const [width, setWidth] = useState(0);
  const side = Math.min(width / 4 - 20, LARGEST_TILE);
  const tile = narrow ? { width: 95, height: 100 } : { width: side, height: side };

  const gallery = useGallery({ residentId, chatRoomId, mediaType });
  const senders = useSenders(residentId);
  const name = resident?.name ?? '';
  const choosesPhotos = mediaType === 'photos' && !isUserAnAdmin(role);
  const mayDelete = (item: chatMessage) =>
    sameId(item.chat_contact_id, userChatId) || resident?.admin === true || isCommunityAdmin(role);

  const everyone = gallery.sender === EVERYONE;
  const entries: Entry[] = [...mediaInProgress, ...gallery.items];
  if (!entries.length && everyone) {
    return (
      <View style={styles.empty}>
        {hideAddBtn || gallery.load.loading ? null : (
          <MirunButton
            title="Add Photos"
            imgName={appImages.add_circle}
            onPress={() => navigation.setParams({ action: 'add_photos' } as never)}
          />
        )}
        <LoadState
          load={gallery.load}
          failed={`The ${mediaType} can’t be loaded.`}
          empty={`No ${mediaType} have been added yet.`}
          image="favorite"
        />
      </View>
    );
  }

  const renderItem = ({ item }: { item: Entry }) => {
    if (isMediaUploading(item)) {
      return (
        <GalleryTile
          uri={item.thumbnailUri}
          size={tile}
          length={mediaType === 'videos' ? getVideoDuration(item.duration) : undefined}
          uploading
          onCancel={() => {
            dispatch(userActions.openPopupAlert({ version: 2, body: ['Upload canceled'], duration: 2000 }));
            cancelUpload?.(item.id);
          }}
        />
      );
    }
    return (
      <GalleryTile
        key={gallery.rebuilt.includes(item.id) ? 'again' : 'first'}
        uri={mediaType === 'videos' ? item.media?.thumbnail_url : item.media?.url}
        size={tile}
        length={mediaType === 'videos' ? getVideoDuration(item.media?.duration) : undefined}
        selected={item.selected}
        onSelect={choosesPhotos ? () => gallery.handlePhotoSelect(item) : undefined}
        onDelete={mayDelete(item) ? () => void gallery.deleteItem(item, name) : undefined}
        deleting={gallery.deleting.includes(item.id)}
      />
    );
  };
  const columns = narrow ? 3 : 4;
  return (
    <FlatList
      key={columns}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      numColumns={columns}
      data={entries}
      keyExtractor={({ id }) => String(id)}
      renderItem={renderItem}
      extraData={[tile.width, gallery.deleting, gallery.rebuilt]}
      initialNumToRender={20}
      onEndReachedThreshold={0.4}
      onEndReached={gallery.loadMore}
      style={styles.list}
      contentContainerStyle={styles.content}
      columnWrapperStyle={styles.row}
      ListHeaderComponent={
        <View style={styles.header}>
          {senders.length ? (
            <FilterAndSortV2
              items={senders}
              showSort
              ctx="photos_videos"
              id={gallery.sender}
              sortByText="Show from: "
              disableShadow
            />
          ) : null}
          {choosesPhotos ? (
            <View>
              <MirunText
                style={textStyles.body}
              >{`Check photos that you want to appear on ${name}'s TV slideshow.`}</MirunText>
              <MirunText style={textStyles.small}>
                The slideshow begins after 10 minutes of inactivity on VelmoraTV.
              </MirunText>
            </View>
          ) : null}
        </View>
      }
      ListEmptyComponent={
        <LoadState load={gallery.load} failed={`The ${mediaType} can’t be loaded.`} empty="No results to display." />
      }
      ListFooterComponent={
        entries.length && gallery.load.failed ? (
          <LoadState part load={gallery.load} failed={`No more ${mediaType} can be loaded.`} />
        ) : entries.length && !gallery.complete ? (
          <ActivityIndicator color={colors.winter_green_5} style={styles.more} accessibilityLabel="Loading" />
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, width: '100%', maxWidth: 800, alignSelf: 'center', padding: 16 },
  list: { flex: 1, width: '100%', maxWidth: 848, alignSelf: 'center' },
  content: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 96, gap: GAP },
  row: { gap: GAP },
  header: { gap: 12, paddingBottom: 4 },
  more: { paddingVertical: 16 },
});
