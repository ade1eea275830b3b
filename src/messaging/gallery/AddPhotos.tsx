import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import type { Id } from '@/core/records/common';

import { ConfirmSendMediaDialog } from '../shared/media/ConfirmSendMediaDialog';
import { GeneratingPreviewDialog } from '../shared/media/GeneratingPreviewDialog';
import { limits } from '../shared/media/media.logic';
import { MediaLimitDialog } from '../shared/media/MediaLimitDialog';
import { useSendMedia } from '../shared/media/useSendMedia';
import { useManagePhotos } from './useManagePhotos';

/** Picks photos and sends them to the resident whenever its screen is told to "add_photos". */
export function AddPhotos({ residentId, chatRoomId }: { residentId: Id; chatRoomId: Id }) {
  const navigation = useNavigation();
  const params = useRoute().params as { action?: string } | undefined;
  const { photos, setPhotos, generatingPreviews, browseImages } = useManagePhotos();
  const { sendMedia } = useSendMedia({ chatRoomId, residentId });

  const browse = useRef(browseImages);
  useEffect(() => {
    if (params?.action !== 'add_photos') return;
    navigation.setParams({ action: undefined } as never);
    void browse.current();
  }, [params, navigation]);

  const leave = () => {
    setPhotos([]);
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  };
  const tooMany = photos.length > limits.photos;
  return (
    <>
      <GeneratingPreviewDialog isVisible={generatingPreviews} />
      <MediaLimitDialog
        visible={tooMany}
        type="photos"
        continueHandler={() => setPhotos(photos.slice(0, limits.photos))}
        cancelHandler={leave}
      />
      <ConfirmSendMediaDialog
        visible={photos.length > 0 && !tooMany}
        type="photos"
        residentId={residentId}
        mediaToSend={photos}
        removeMediaHandler={(index) => setPhotos(photos.filter((_, place) => place !== index))}
        closeHandler={leave}
        sendMediaHandler={(media) => {
          sendMedia('photos', media);
          leave();
        }}
      />
    </>
  );
}
