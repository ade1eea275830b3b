import { chatApi } from '@/core/api/chatApi';
import { messageService } from '@/core/bus/messageService';
import { tellFailure } from '@/core/dialogs/tell';
import { type Failure, isUncertain } from '@/core/http/serverResponse';
import { fileSystem } from '@/core/media/fileHelper';
import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import { dispatch, getState } from '@/core/store/access';
import { mediaActions } from '@/core/store/media';
import { network } from '@/platform/network';

import { type Delivery, failuresOf, sendAsGroup } from './photoGroup.logic';
import { tellMissed } from './tellMissed';
import { noteUnsent } from './unsent';
import { untilSignOut } from './untilSignOut';

export interface Destination {
  chatRoomId: Id;
  /** The chat that shows what is on its way, such as "resident-chat". Without it the resident's gallery does. */
  ctx?: string;
  /** The chat's community, if another one may be selected by the time of sending. */
  facility_id?: Id;
  /** Whom it is for, if the app ends before it has arrived. */
  name?: string;
}

interface Upload {
  item: mediaUploadItem;
  type: 'photo' | 'video';
  name?: string;
  stop: AbortController;
  begun: boolean;
  /** Takes it from the list of its chat or gallery. */
  end: () => void;
}

/** By the id that an item gets for its way, so that a photo may be on two ways at once. */
const uploads = new Map<Id, Upload>();
let started = 0;
const note = () => noteUnsent([...uploads.values()]);

/** What the app made for the upload: a smaller copy, or what a browser holds in memory. */
const isOwnCopy = (uri: string) => uri.includes('output_') || uri.startsWith('blob:');

export const removeOwnCopy = (uri = '') => void (isOwnCopy(uri) && fileSystem.unlink(uri).catch(() => {}));

function start(type: 'photo' | 'video', { chatRoomId, ctx, name }: Destination, media: readonly mediaUploadItem[]) {
  const items = media.map((item) => ({ ...item, id: `${item.id}_${(started += 1)}`, chatRoomId }));
  dispatch(
    ctx
      ? mediaActions.startChatMediaUploading({ type, ctx, chatRoomId, media: items })
      : mediaActions.startMediaUploading({ type, media: items }),
  );
  const batch = items.map((item) => {
    const { id } = item;
    const end = () => {
      uploads.delete(id);
      note();
      dispatch(
        ctx
          ? mediaActions.chatMediaUploadComplete({ type, ctx, chatRoomId, id })
          : mediaActions.mediaUploadComplete({ type, id }),
      );
      removeOwnCopy(item.uri);
      removeOwnCopy(item.thumbnailUri);
    };
    const upload: Upload = { item, type, name, stop: new AbortController(), begun: false, end };
    uploads.set(id, upload);
    return upload;
  });
  note();
  return batch;
}

/** Resolves also when the upload is taken back. */
const whenOnline = (signal: AbortSignal) =>
  new Promise<void>((resolve) => {
    const go = () => {
      stop();
      resolve();
    };
    const stop = network.onReturn(go);
    signal.addEventListener('abort', go);
    if (!network.isOffline()) go();
  });

async function deliver(
  upload: Upload,
  send: (cancelToken: AbortSignal) => Promise<Delivery>,
): Promise<Delivery | undefined> {
  const { signal } = upload.stop;
  if (!signal.aborted) await whenOnline(signal);
  if (signal.aborted) return undefined;
  upload.begun = true;
  note();
  const answer = await send(signal);
  upload.end();
  return signal.aborted && !answer.ok ? { ...answer, reason: 'notSent' } : answer;
}

/** Before its turn an upload leaves its list at once and isn't missed; one that runs counts as failed. */
export function cancelUpload(id: Id) {
  const upload = uploads.get(id);
  upload?.stop.abort();
  if (upload && !upload.begun) upload.end();
}

/** Nothing is sent in the name of the next user, and who has left isn't told of failures. */
async function forThisUser(batch: readonly Upload[], run: () => Promise<readonly Failure[]>) {
  let left = false;
  const stopWatching = untilSignOut(() => {
    left = true;
    for (const { item } of batch) cancelUpload(item.id);
  });
  const failures = await run();
  stopWatching();
  return left ? [] : failures;
}

/** Goes on while other screens, chats and communities are open. */
export async function sendPhotos({ photos, ...to }: Destination & { photos: readonly mediaUploadItem[] }) {
  const { chatRoomId, facility_id = getState().user.selectedCommunityId } = to;
  const batch = start('photo', to, photos);
  const failures = await forThisUser(batch, () =>
    sendAsGroup(batch, (upload, group_id) =>
      deliver(upload, (cancelToken) =>
        chatApi.sendImage({ id: chatRoomId, img: upload.item, group_id, cancelToken, facility_id }),
      ),
    ),
  );
  const lost = failures.filter(isUncertain);
  const failed = failures.length - lost.length;
  if (failed) messageService.send({ type: 'chat/photoUploadFailed', payload: failed });
  tellMissed({ photos: lost });
}

/** A picture with words, which stands in the chat of an assist request as a note. */
export async function sendPhotoNote({ photo, text, ...to }: Destination & { photo: mediaUploadItem; text: string }) {
  const { chatRoomId, facility_id = getState().user.selectedCommunityId } = to;
  const batch = start('photo', to, [photo]);
  const [failure] = await forThisUser(batch, () =>
    sendAsGroup(batch, (upload) =>
      deliver(upload, (cancelToken) =>
        chatApi.sendImage({
          id: chatRoomId,
          img: upload.item,
          msgSubType: 'note',
          msgBody: text,
          cancelToken,
          facility_id,
        }),
      ),
    ),
  );
  if (failure) tellFailure(failure, failure.data.error ?? 'Something went wrong');
}

export async function sendVideos({ videos, ...to }: Destination & { videos: readonly mediaUploadItem[] }) {
  const { chatRoomId, facility_id = getState().user.selectedCommunityId } = to;
  dispatch(mediaActions.startVideoUpload());
  const batch = start('video', to, videos);
  const failures = await forThisUser(batch, async () =>
    failuresOf(
      await Promise.all(
        batch.map((upload) =>
          deliver(upload, (cancelToken) =>
            chatApi.sendVideo({ chatRoomId, video: upload.item, cancelToken, facility_id }),
          ),
        ),
      ),
    ),
  );
  dispatch(mediaActions.completeVideoUpload());
  tellMissed({ videos: failures });
}
