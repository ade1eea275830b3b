import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import { useAppSelector } from '@/core/store/appStore';
import { chatMediaUploadingSelector } from '@/core/store/media';
import { residentSelector } from '@/core/store/resident';

import type { MediaType } from './media.logic';
import { cancelUpload, type Destination, sendPhotos, sendVideos } from './uploads';

const useUploading = (type: 'photo' | 'video', { chatRoomId, ctx }: Destination) =>
  useAppSelector(({ media }) =>
    ctx
      ? chatMediaUploadingSelector(media, { type, ctx, chatRoomId })
      : media[type === 'photo' ? 'photosUploading' : 'videosUploading'],
  );

interface Chat {
  chatRoomId: Id;
  ctx?: string;
  residentId: Id;
  /** The group, where it goes to one. */
  groupName?: string;
}

/** What is on its way to one chat, and how more of it is sent. Uploads don't need the screen that started them. */
export function useSendMedia({ chatRoomId, ctx, residentId, groupName }: Chat) {
  const residentName = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.name);
  // Videos may be prepared for minutes: they belong to the community in which they were chosen.
  const facility_id = useAppSelector(({ user }) => user.selectedCommunityId);
  const to = { chatRoomId, ctx, name: groupName ?? residentName, facility_id };
  return {
    photosUploading: useUploading('photo', to),
    videosUploading: useUploading('video', to),
    sendMedia: (type: MediaType, media: readonly mediaUploadItem[]) =>
      void (type === 'photos' ? sendPhotos({ ...to, photos: media }) : sendVideos({ ...to, videos: media })),
    cancelUpload,
  };
}
