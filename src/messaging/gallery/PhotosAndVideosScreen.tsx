import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isUserAnAdmin } from '@/core/access/roles';
import { sameId } from '@/core/records/common';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { Screen } from '@/ui/frames/Screen';
import { icons } from '@/ui/theme/icons';
import { overlayShadow } from '@/ui/theme/overlayShadow';
import { MirunButton } from '@/ui/widgets/MirunButton';

import type { MediaType } from '../shared/media/media.logic';
import { SendMediaModal } from '../shared/media/SendMediaModal';
import { useSendMedia } from '../shared/media/useSendMedia';
import { ManagePhotosV2 } from './ManagePhotosV2';
import { MediaTabs } from './MediaTabs';
import { useOpenGallery } from './useOpenGallery';

/** All photos and videos of a resident, with those on their way, and the button that sends more. */
export function PhotosAndVideosScreen() {
  const { activeTab = 'photos' } = useRouteParams('PHOTOS_VIDEOS_SCREEN') ?? {};
  const [type, setType] = useState<MediaType>(activeTab);
  const [sending, setSending] = useState(false);
  const gallery = useOpenGallery();
  const { sendMedia, cancelUpload, photosUploading, videosUploading } = useSendMedia(gallery);
  const isNew = useAppSelector(({ user }) => !isUserAnAdmin(user.profile?.role) && user.newFeatures?.manage_video);

  const uploading = type === 'photos' ? photosUploading : videosUploading;
  return (
    <Screen
      headerTitle="Photos and Videos"
      disableSV
      renderFixedComponent={() => <MediaTabs type={type} onChange={setType} newVideos={isNew === true} />}
    >
      <ManagePhotosV2
        {...gallery}
        mediaType={type}
        hideAddBtn
        mediaInProgress={uploading.filter(({ chatRoomId }) => sameId(chatRoomId, gallery.chatRoomId))}
        cancelUpload={cancelUpload}
      />
      <View style={styles.float}>
        <MirunButton
          title={type === 'photos' ? 'Send Photos' : 'Send Video'}
          imgName={icons.send}
          onPress={() => setSending(true)}
          style={styles.button}
        />
      </View>
      <SendMediaModal
        type={type}
        visible={sending}
        residentId={gallery.residentId}
        onBackdropPress={() => setSending(false)}
        sendMediaHandler={(media) => {
          sendMedia(type, media);
          setSending(false);
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  float: { position: 'absolute', right: 16, bottom: 24 },
  button: { minWidth: 0, borderRadius: 26, paddingHorizontal: 24, ...overlayShadow },
});
