import type { DateTime } from 'luxon';

import { roomApi } from '@/core/api/roomApi';
import { useAnswerAbout } from '@/core/http/useAnswer';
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

/** Events of a room, newest first; asked for again when one of the given values changes. */
export const useFeed = (
  { residentId, roomId, window, kind, ongoing = false, about = '', wanted = true }: Wanted,
  ...given: (number | boolean)[]
) =>
  useAnswerAbout(
    about,
    async () =>
      wanted
        ? roomApi.getFeedItemV2({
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
          })
        : { ok: true, status: 200, data: { data: [] } },
    wanted,
    ...given,
  );
