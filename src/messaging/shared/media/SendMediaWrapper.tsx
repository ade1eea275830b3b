import { useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';

import { ConfirmSendMediaDialog } from './ConfirmSendMediaDialog';
import type { MediaType } from './media.logic';
import { SendMediaModal } from './SendMediaModal';
import { useSendMedia } from './useSendMedia';

interface Props {
  isVisible: boolean;
  type: MediaType;
  residentId: Id;
  chatRoomId: Id;
  closeHandler: () => void;
}

/** Sends photos and videos into a resident's chat from a screen that shows none. */
export function SendMediaWrapper({ isVisible, type, residentId, chatRoomId, closeHandler }: Props) {
  const { sendMedia } = useSendMedia({ chatRoomId, residentId });
  const [captured, setCaptured] = useState<readonly mediaUploadItem[]>([]);
  const drop = () => setCaptured([]);
  useBus({
    photoCapture({ ctx, photoData: { uri } }) {
      // That one is for the installation guide.
      if (ctx === 'setup-capture' || !uri) return;
      const ending = uri.split(';')[0]!.split('/')[1] ?? '';
      setCaptured([{ id: String(Date.now()), uri, thumbnailUri: uri, fileName: `picture.${ending}`, duration: 0 }]);
    },
  });
  return (
    <>
      <SendMediaModal
        visible={isVisible}
        type={type}
        residentId={residentId}
        onBackdropPress={closeHandler}
        sendMediaHandler={(media) => {
          sendMedia(type, media);
          closeHandler();
        }}
      />
      <ConfirmSendMediaDialog
        visible={captured.length > 0}
        type="photos"
        mediaToSend={captured}
        residentId={residentId}
        closeHandler={drop}
        removeMediaHandler={drop}
        sendMediaHandler={(media) => {
          sendMedia('photos', media);
          drop();
        }}
      />
    </>
  );
}
