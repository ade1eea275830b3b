import { useMemo } from 'react';

import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { chatMediaUploadingSelector } from '@/core/store/media';

import type { ChatCtx } from './ChatContext';
import type { ChatRow } from './history.logic';
import { getDummyMsg } from './placeholderMessage';

interface Chat {
  chatRoomId: Id;
  /** The user's contact. */
  chatId: Id;
}

function placeholders(msgType: 'image' | 'video', items: readonly mediaUploadItem[], chat: Chat) {
  const { selectedCommunityId } = getState().user;
  const groupId = Date.now() / 1000;
  return items.map((media) => getDummyMsg({ ...chat, selectedCommunityId, msgType, media, groupId }).message);
}

/** What is on its way into a chat: each video is a row, the photos are one. */
export function useUploadRows(ctx: ChatCtx, chatRoomId: Id, chatId = ''): readonly ChatRow[] {
  const chat = { ctx: `${ctx}-chat`, chatRoomId };
  const photos = useAppSelector(({ media }) => chatMediaUploadingSelector(media, { type: 'photo', ...chat }));
  const videos = useAppSelector(({ media }) => chatMediaUploadingSelector(media, { type: 'video', ...chat }));
  return useMemo(() => {
    const images = placeholders('image', photos, { chatRoomId, chatId });
    const [first] = images;
    return [
      ...placeholders('video', videos, { chatRoomId, chatId }).map((message) => ({
        id: `upload ${message.id}`,
        message,
        images: [],
        changed: 0,
      })),
      ...(first ? [{ id: 'photos on their way', message: first, images, changed: 0 }] : []),
    ];
  }, [photos, videos, chatId, chatRoomId]);
}
