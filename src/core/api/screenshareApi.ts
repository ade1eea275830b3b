import { apiRoutes } from '@/core/http/apiRoutes';
import type { Id } from '@/core/records/common';

import { post, withQuery } from './request';

interface Notice {
  uuid: string;
  isEmergency?: boolean;
  senderId: Id;
  status?: 'received' | 'declined';
}

const { notify: route } = apiRoutes.screenshare;

export const screenshareApi = {
  /** Asks a resident's TV to share its screen, or tells it what became of its own request. */
  notify: ({ uuid, isEmergency, senderId, status }: Notice) =>
    post(status ? withQuery(route, { type: 'STATUS_UPDATE_SS' }) : route, {
      uuid,
      type: 'RESIDENT_RELATIVE_SS',
      payload: JSON.stringify({ uuid, isAutoAnswer: isEmergency, senderId, status }),
    }),
};
