import { type Id, sameId } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';

import { declareSlice } from './declareSlice';

type MediaType = 'photo' | 'video';
/** Context, then chat room. */
type InChats = Record<string, Record<Id, mediaUploadItem[]>>;

interface MediaState {
  photosUploading: mediaUploadItem[];
  videosUploading: mediaUploadItem[];
  chatPhotosUploading: InChats;
  chatVideosUploading: InChats;
  videoUploadInProgress: number;
  videosProcessing: number;
}

interface InChat {
  type: MediaType;
  ctx: string;
  chatRoomId: Id;
}

const toTv = { photo: 'photosUploading', video: 'videosUploading' } as const;
const toChat = { photo: 'chatPhotosUploading', video: 'chatVideosUploading' } as const;

function removeFirst(items: mediaUploadItem[] | undefined, id: Id) {
  const index = items?.findIndex((item) => sameId(item.id, id)) ?? -1;
  if (index >= 0) items!.splice(index, 1);
}

/** What is on its way to TVs and chats. Whoever sends takes it out again, also after a sign-out, so nothing resets it. */
export const media = declareSlice({
  name: 'media',
  scope: 'app',
  initial: {
    photosUploading: [],
    videosUploading: [],
    chatPhotosUploading: {},
    chatVideosUploading: {},
    videoUploadInProgress: 0,
    videosProcessing: 0,
  } as MediaState,
  actions: {
    startMediaUploading(state, { type, media: items }: { type: MediaType; media: mediaUploadItem[] }) {
      state[toTv[type]]?.push(...items);
    },
    mediaUploadComplete(state, { type, id }: { type: MediaType; id: Id }) {
      removeFirst(state[toTv[type]], id);
    },
    startChatMediaUploading(state, { type, ctx, chatRoomId, media: items }: InChat & { media: mediaUploadItem[] }) {
      const chats = state[toChat[type]];
      if (chats) ((chats[ctx] ??= {})[chatRoomId] ??= []).push(...items);
    },
    chatMediaUploadComplete(state, { type, ctx, chatRoomId, id }: InChat & { id: Id }) {
      removeFirst(state[toChat[type]]?.[ctx]?.[chatRoomId], id);
    },
    startVideoUpload(state) {
      state.videoUploadInProgress += 1;
    },
    completeVideoUpload(state) {
      state.videoUploadInProgress -= 1;
    },
    startVideoProcessing(state) {
      state.videosProcessing += 1;
    },
    completeVideoProcessing(state) {
      state.videosProcessing -= 1;
    },
  },
});

export const mediaActions = media.actions;

const none: mediaUploadItem[] = [];
export const chatMediaUploadingSelector = (state: MediaState, { type, ctx, chatRoomId }: InChat) =>
  state[toChat[type]]?.[ctx]?.[chatRoomId] ?? none;
