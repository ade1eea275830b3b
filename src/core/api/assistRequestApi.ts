import { apiRoutes } from '@/core/http/apiRoutes';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { AssistRequest, AssistTileWithResponses } from '@/core/records/assist';
import type { Id, Picture } from '@/core/records/common';

import { gated, get, inCommunity, post } from './request';

const { assistRequests, assistTile } = apiRoutes;

export interface RequestQuery {
  page: number;
  per_page: number;
  assigned: 'all' | 'me' | 'no' | 'yes';
  with_chat_rooms: boolean;
  /** Resolved ones; else the open ones. */
  closed?: boolean;
  /** Those of one resident, or of one apartment. */
  resident_id?: Id;
  room_id?: Id;
  sort_by?: string;
  /** Kinds of filter joined by "|", and in the same order the ids of each, joined by commas. */
  filter_by_type?: string;
  filter_by_value?: string;
}

/** What servers leave out or write as text must hide no call for help: without more, a request is open and nobody's. */
export const complete = (request: AssistRequest): AssistRequest => ({
  ...request,
  closed: String(request.closed) === 'true',
  assignee: { ...request.assignee, id: request.assignee?.id || '0' },
});

/** What residents ask the staff for. */
export const assistRequestApi = {
  async getAssistRequest(assist_request_id: Id): Promise<ServerResponse<AssistRequest>> {
    const answer = await get<AssistRequest>(assistRequests.get_assist_request, inCommunity({ assist_request_id }));
    return answer.ok ? { ...answer, data: complete(answer.data) } : answer;
  },
  async getAssistRequests(query: RequestQuery): Promise<ServerResponse<{ data: AssistRequest[] }>> {
    const route = assistRequests.get_assist_requests;
    const answer = await get<{ data: AssistRequest[] }>(route, inCommunity({ ...query }), {
      list: 'data',
      needs: ['id'],
    });
    if (answer.ok) for (const request of answer.data.data) Object.assign(request, complete(request));
    return answer;
  },
  getProfilePics: ({ type, residentIds }: { type: 'Resident'; residentIds: Id[] }) =>
    get<Record<Id, Picture>>(assistRequests.get_profile_pics, inCommunity({ type, ids: residentIds.join(',') })),
  getAssistTilesWithResponses: (query: { page: number; per_page: number }) =>
    gated<{ data: AssistTileWithResponses[] }>('AssistRequest', 'fails', () =>
      get(assistTile.get_assist_tiles_with_responses, inCommunity(query), {
        list: 'data',
        needs: ['assist_tile.assist_tile.id'],
      }),
    ),
  createRequest: (fields: {
    resident_id: Id;
    assist_tile_id: Id;
    assist_tile_response_id: Id | 0;
    chat_message_body: string;
  }) => post<{ id?: Id }>(assistRequests.create_request, fields),
};
