/*
 * Lets the user pick photos, keeps those of a fitting type, and makes them ready for upload. The
 * result replaces the earlier selection in one go, once each photo is prepared.
 */
import { useState } from 'react';

import { tellError } from '@/core/dialogs/tell';
import { imageUtils } from '@/core/media/imageUtils';
import type { mediaUploadItem } from '@/core/records/media';
import { wait } from '@/core/time/wait';
import { mediaPicker } from '@/platform/mediaPicker';
import type { PickedMedia } from '@/platform/mediaPicker.types';

import { limits } from '../shared/media/media.logic';
import { toUploadItem } from '../shared/media/useMediaSheet';

const PREVIEW = 1000;

/**
 * The MIME type decides where there is one; the file name counts only without it, so IMG.JPEG
 * passes by name.
 */
const isTaken = ({ mimeType, fileName }: PickedMedia) =>
  mimeType ? /^image\/(png|jpe?g)$/.test(mimeType) : /\.(png|jpe?g)$/i.test(fileName);

/** Very large photos are made smaller; one that can't be goes as it is. */
async function prepare(picked: PickedMedia): Promise<mediaUploadItem> {
  const { uri, width = 0, height = 0 } = picked;
  // Missing sizes go in as 0, and a failed resize falls back to the picked file.
  const smaller = await imageUtils.resizeImageV2({ uri, width, height }).catch(() => ({ uri }));
  return { ...toUploadItem(picked), uri: smaller.uri };
}

/** Picks any number of photos that TVs can show. */
export function useManagePhotos() {
  const [photos, setPhotos] = useState<readonly mediaUploadItem[]>([]);
  const [generatingPreviews, setGeneratingPreviews] = useState(false);
  const browseImages = async () => {
    // A picker that fails is treated like one that was closed: the earlier selection stays.
    const picked = await mediaPicker.pick('photos', limits.photos).catch(() => []);
    if (!picked.length) return;
    // Unfit files among fitting ones are dropped without a word.
    const kept = picked.filter(isTaken);
    if (!kept.length) return tellError('Only JPG/JPEG/PNG images can be selected.', 'Processing Error!!!');
    setGeneratingPreviews(true);
    // More than can go out are only counted.
    const ready = kept.map((photo, index) => (index < limits.photos ? prepare(photo) : toUploadItem(photo)));
    // The wait sets a shortest time for the preview state.
    const [prepared] = await Promise.all([Promise.all(ready), wait(PREVIEW)]);
    setGeneratingPreviews(false);
    setPhotos(prepared);
  };
  return { photos, setPhotos, generatingPreviews, browseImages };
}
