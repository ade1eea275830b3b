import { apiRoutes } from '@/core/http/apiRoutes';
import type { AssistTileWithResponses } from '@/core/records/assist';

import { gated, get, inCommunity } from './request';

const { assistTile } = apiRoutes;

/** What residents ask the staff for. */
export const assistRequestApi = {
  getAssistTilesWithResponses: (query: { page: number; per_page: number }) =>
    gated<{ data: AssistTileWithResponses[] }>('AssistRequest', 'fails', () =>
      get(assistTile.get_assist_tiles_with_responses, inCommunity(query), { list: 'data' }),
    ),
};
