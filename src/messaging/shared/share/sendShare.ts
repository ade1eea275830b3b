import { type Failure, isUncertain } from '@/core/http/serverResponse';
import { getUserAgent } from '@/core/http/userAgent';
import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import type { Resident } from '@/core/records/residents';
import type { controlCenter } from '@/core/records/rooms';
import type { UserRole } from '@/core/records/user';

import { type Delivery, failuresOf, sendAsGroup } from '../media/photoGroup.logic';
import { prepareVideos } from '../media/prepareVideos';
import type { Missed } from '../media/tellMissed';
import { removeOwnCopy } from '../media/uploads';
import { isLink, isPhoto, isVideo, type Lengths, type sharedItem } from './share.logic';
import type { ShareClient } from './shareClient';

interface Share {
  client: ShareClient;
  items: readonly sharedItem[];
  lengths: Lengths;
  communityId: Id;
  resident: Resident;
  chatRoomId: Id;
  boxes: readonly controlCenter[];
  user: { id: Id; role: UserRole | undefined };
  /** By `data`: whoever removes an item ends its way. */
  stops: ReadonlyMap<string, AbortController>;
  /** Ends the conversion of the videos, and with it all of them. */
  stopVideos: AbortSignal;
  onConverting: (data: readonly string[] | undefined) => void;
  onSent: (data: string) => void;
}

const nameOf = (uri: string) => decodeURIComponent(uri.slice(uri.lastIndexOf('/') + 1));

/** What the user took back is neither sent nor missed. */
async function deliver({ stops, onSent }: Share, data: string, send: (signal: AbortSignal) => Promise<Delivery>) {
  const { signal } = stops.get(data)!;
  if (signal.aborted) return undefined;
  const answer = await send(signal);
  onSent(data);
  return signal.aborted ? undefined : answer;
}

const messageOf = ({ communityId, chatRoomId }: Share, message_type: string, group_id: Id = '') => ({
  facility_id: communityId,
  chat_room_id: chatRoomId,
  message_type,
  message_sub_type: '',
  message_body: '',
  group_id,
});

const sendPhotosHandler = (share: Share, photos: readonly sharedItem[]) =>
  sendAsGroup(photos, ({ data, fileName }, groupId) =>
    deliver(share, data, (signal) => {
      const picture = { name: fileName ?? nameOf(data), type: 'image/jpeg', uri: data };
      return share.client.sendMessage({ ...messageOf(share, 'image', groupId), picture }, signal);
    }),
  );

async function sendVideosHandler(share: Share, videos: readonly sharedItem[]): Promise<readonly Failure[]> {
  if (!videos.length) return [];
  const media: mediaUploadItem[] = videos.map(({ data, fileName = '' }, index) => ({
    id: `${index}_${fileName}`,
    uri: data,
    fileName,
    duration: share.lengths[data] ?? 0,
  }));
  const dataOf = (ids: readonly Id[]) => ids.map((id) => videos[Number.parseInt(String(id), 10)]!.data);
  share.onConverting([]);
  const prepared = await prepareVideos(media, (ids) => share.onConverting(dataOf(ids)), share.stopVideos);
  share.onConverting(undefined);
  if (!prepared) return share.stopVideos.aborted ? [] : videos.map(() => ({ ok: false, reason: 'notSent', data: {} }));
  const answers = await Promise.all(
    prepared.map(({ uri, fileName, duration }, index) =>
      deliver(share, videos[index]!.data, async (signal) => {
        const converted = uri.lastIndexOf('output_');
        const picture = { name: converted < 0 ? fileName : uri.slice(converted), type: 'video/mp4', uri };
        const answer = await share.client.sendMessage({ ...messageOf(share, 'video'), duration, picture }, signal);
        if (converted >= 0) removeOwnCopy(uri);
        return answer;
      }),
    ),
  );
  return failuresOf(answers);
}

/** A link is missed when no TV takes it. */
async function sendUrlCmdHandler(share: Share, links: readonly sharedItem[]) {
  const { client, boxes, resident, user, communityId } = share;
  const missed = await Promise.all(
    links.map(async ({ data, fileName }) => {
      const answers = await Promise.all(
        boxes.map(async ({ id }) => {
          void client.postAnalyticsData({
            name: 'content_share',
            data: {
              content_title: fileName,
              content_url: data,
              actor_id: resident.id,
              user_id: user.id,
              timestamp: Math.floor(Date.now() / 1000),
              client: getUserAgent(user),
            },
          });
          const answer = await client.sendCommand(communityId, id, data);
          share.onSent(data);
          return answer;
        }),
      );
      const failures = failuresOf(answers);
      return failures.length < answers.length ? [] : (failures.find(isUncertain) ?? failures[0] ?? []);
    }),
  );
  return missed.flat();
}

/** Photos, videos and links go out side by side. Resolves to what didn't arrive. */
export async function sendShare(share: Share): Promise<Missed> {
  const { items } = share;
  const [photos, videos, link] = await Promise.all([
    sendPhotosHandler(share, items.filter(isPhoto)),
    sendVideosHandler(share, items.filter(isVideo)),
    sendUrlCmdHandler(share, items.filter(isLink)),
  ]);
  return { photos, videos, link };
}
