import { assistRequestApi } from '@/core/api/assistRequestApi';
import { rememberAsker } from '@/core/community/asker';
import { tellError } from '@/core/dialogs/tell';
import { readPages } from '@/core/http/readPages';
import type { ServerResponse } from '@/core/http/serverResponse';
import type { AssistTileWithResponses } from '@/core/records/assist';

import { LOAD_FAILURE } from './readRequests';

/** All tiles with their subcategories, in the order of the TVs. Those before a failed page can be used. */
export async function readTiles(
  perPage: number,
  failure = LOAD_FAILURE,
): Promise<ServerResponse<AssistTileWithResponses[]>> {
  const { items, failed, dropped } = await readPages(
    perPage,
    assistRequestApi.getAssistTilesWithResponses,
    rememberAsker(),
  );
  if (failed && failure) tellError(failure);
  return dropped || (failed && !items.length)
    ? { ok: false, reason: 'unanswered', data: {} }
    : { ok: true, data: items };
}
