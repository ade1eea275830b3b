import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import { useAppSelector } from '@/core/store/appStore';
import { chatMediaUploadingSelector } from '@/core/store/media';

import type { MediaType } from './media.logic';
import { cancelUpload, type Destination, sendPhotos, sendVideos } from './uploads';

const useUploading = (type: 'photo' | 'video', { chatRoomId, ctx }: Destination) =>
  useAppSelector(({ media }) =>
    ctx
      ? chatMediaUploadingSelector(media, { type, ctx, chatRoomId })
      : media[type === 'photo' ? 'photosUploading' : 'videosUploading'],
  );

/** What is on its way to one chat, and how more of it is sent. Uploads don't need the screen that started them. */
export function useSendMedia(destination: { chatRoomId: Id; ctx?: string }) {
  // Videos may be prepared for minutes: they belong to the community in which they were chosen.
  const to = { ...destination, facility_id: useAppSelector(({ user }) => user.selectedCommunityId) };
  return {
    photosUploading: useUploading('photo', to),
    videosUploading: useUploading('video', to),
    sendMedia: (type: MediaType, media: readonly mediaUploadItem[]) =>
      void (type === 'photos' ? sendPhotos({ ...to, photos: media }) : sendVideos({ ...to, videos: media })),
    cancelUpload,
  };
}
