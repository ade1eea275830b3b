import { useEffect, useState } from 'react';

import { permissions } from '@/core/access/permissions';
import { tell } from '@/core/dialogs/tell';
import { imageUtils } from '@/core/media/imageUtils';
import type { mediaUploadItem } from '@/core/records/media';
import { mediaLibrary } from '@/platform/mediaLibrary';
import { mediaPicker } from '@/platform/mediaPicker';
import type { PickedMedia } from '@/platform/mediaPicker.types';
import { photos } from '@/platform/photos';

import type { LibraryAsset } from './libraryAsset';
import { limits, type MediaType, type Selection, toggled } from './media.logic';
import { UPLOAD_FAILURE } from './tellMissed';

const HAND_OVER = 1000;
const MAX_SECONDS = 120;

export const toUploadItem = ({ id, uri, fileName, thumbnailUri, seconds }: PickedMedia): mediaUploadItem => ({
  id,
  uri,
  fileName,
  thumbnailUri,
  duration: seconds,
});

async function fromLibrary({ id, uri, fileName, duration }: LibraryAsset): Promise<mediaUploadItem> {
  const file = await mediaLibrary.fileOf(String(id));
  return {
    id,
    uri: await imageUtils.heifImageConverter({ uri: file }).catch(() => file),
    fileName: fileName.replace(/\.heic/gi, '.jpg'),
    thumbnailUri: uri,
    duration: Math.floor(duration),
  };
}

/** The way from what is picked to what is to be sent: one dialog after the other, with time for each to go. */
export function useMediaSheet(type: MediaType, close: () => void) {
  const [{ step, shown }, setPlace] = useState<{ step: 'select' | 'limit' | 'send'; shown: boolean }>({
    step: 'select',
    shown: false,
  });
  const [reading, setReading] = useState(false);
  const [selection, setSelection] = useState<Selection<LibraryAsset>>({});
  const [mediaToSend, setMediaToSend] = useState<readonly mediaUploadItem[]>([]);
  const [refusal, refuse] = useState('');
  const [cameraRefused, setCameraRefused] = useState(false);
  const [capturing, setCapturing] = useState(false);

  useEffect(() => {
    if (shown) return undefined;
    const timer = setTimeout(() => setPlace({ step, shown: true }), HAND_OVER);
    return () => clearTimeout(timer);
  }, [step, shown]);
  const showModal = (next: typeof step) => setPlace({ step: next, shown: false });

  const offer = (media: readonly mediaUploadItem[]) => {
    setMediaToSend(media);
    if (media.length) showModal(media.length > limits[type] ? 'limit' : 'send');
  };
  /** Reads what was picked, and offers it. */
  const take = async (read: () => Promise<readonly mediaUploadItem[]>) => {
    setReading(true);
    setSelection({});
    try {
      offer(await read());
      setReading(false);
    } catch {
      close();
      tell(UPLOAD_FAILURE, 'Some issue occured. Please try again later.');
    }
  };

  return {
    step: shown && !reading ? step : undefined,
    reading,
    selection,
    mediaToSend,
    refusal,
    refuse,
    cameraRefused,
    capturing,
    itemSelectHandler(item: LibraryAsset) {
      const next = toggled(selection, type, item);
      if (typeof next === 'string') refuse(next);
      else setSelection(next);
    },
    sendSelected: () => void take(() => Promise.all(Object.values(selection).map(({ item }) => fromLibrary(item)))),
    openMediaLibrary: () => void take(async () => (await mediaPicker.pick(type, limits[type])).map(toUploadItem)),
    async openCamera() {
      if (photos.hasCameraApp()) {
        const taken = await mediaPicker.capture(type, MAX_SECONDS).catch(() => []);
        if (taken === 'refused') setCameraRefused(true);
        else offer(taken.map(toUploadItem));
      } else if ((await permissions.checkCameraPermission()) === 'granted') setCapturing(true);
      else setCameraRefused(true);
    },
    closeCameraNotice: () => setCameraRefused(false),
    closeCamera: () => setCapturing(false),
    useCapture(uri: string | undefined) {
      setCapturing(false);
      if (uri) void take(async () => [toUploadItem(await mediaPicker.taken(type, uri))]);
    },
    keepFirst() {
      setMediaToSend(mediaToSend.slice(0, limits[type]));
      showModal('send');
    },
    backToSelection: () => showModal('select'),
    removeMedia(index: number) {
      const rest = mediaToSend.filter((_, place) => place !== index);
      setMediaToSend(rest);
      if (rest.length === 0) showModal('select');
    },
  };
}
