import type { DateTime } from 'luxon';

import { roomApi } from '@/core/api/roomApi';
import type { ServerResponse } from '@/core/http/serverResponse';
import { type Load, useAnswerAbout, wholeLoad } from '@/core/http/useAnswer';
import type { FeedItem } from '@/core/records/activityFeed';
import type { Id } from '@/core/records/common';

interface Wanted {
  residentId: Id;
  roomId: Id;
  /** Without it, the newest few. */
  window?: { start: DateTime; end: DateTime };
  /** What the camera noticed, or the rest; without it, both. */
  kind?: 'ambient' | 'non_ambient';
  /** Also what was going on when the window began. */
  ongoing?: boolean;
  /** What the events belong to, such as a day: another one starts empty. */
  about?: string;
  /** False: nothing is asked for, and nothing is there. */
  wanted?: boolean;
}

export interface Events {
  data: readonly FeedItem[];
  /** When they were heard, in milliseconds: what has happened since isn't known. */
  until: number;
}

/** Loads of one chart, which shows while they go on. */
export const together = (...loads: readonly Load[]): Load => ({ ...wholeLoad(...loads), loading: false });

/** Events of a room, newest first; asked for again when one of the given values changes. */
export const useFeed = (
  { residentId, roomId, window, kind, ongoing = false, about = '', wanted = true }: Wanted,
  ...given: (number | boolean)[]
) =>
  useAnswerAbout(
    // That nothing was asked for is no answer to a question that fails later.
    `${about} ${wanted}`,
    async (): Promise<ServerResponse<Events>> => {
      const until = Date.now();
      if (!wanted) return { ok: true, status: 200, data: { data: [], until } };
      const answer = await roomApi.getFeedItemV2({
        resId: residentId,
        facilitySubRoomId: roomId,
        activityType: kind,
        ...(window
          ? {
              startTimestamp: window.start.toUnixInteger(),
              endTimestamp: window.end.toUnixInteger(),
              multimedia: true,
              includeOngoingEvent: ongoing,
            }
          : { latest: true }),
      });
      // One without a time has no place among them.
      return answer.ok
        ? { ...answer, data: { data: answer.data.data.filter((item) => item.event_time), until } }
        : answer;
    },
    ...given,
  );
