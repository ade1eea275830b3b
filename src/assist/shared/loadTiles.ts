import { assistRequestApi } from '@/core/api/assistRequestApi';
import { rememberAsker } from '@/core/community/asker';
import { tellError } from '@/core/dialogs/tell';
import { readPages } from '@/core/http/readPages';
import type { ServerResponse } from '@/core/http/serverResponse';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

const PAGE = 20;
const failure = { ok: false, reason: 'unanswered', data: {} } as const;

/** The tiles of the community with their subcategories, for its administration. Tells how many there are. */
export async function loadTiles(silent: boolean): Promise<ServerResponse<number>> {
  if (!getState().user.moduleConfig?.includes('AssistRequest')) return { ok: true, data: 0 };
  const { items, failed, dropped } = await readPages(
    PAGE,
    assistRequestApi.getAssistTilesWithResponses,
    rememberAsker(),
  );
  if (dropped) return failure;
  if (failed && !silent) tellError('Error loading assist requests.');
  // Part of the tiles is better than none, and worse than those that were there.
  const isBetter = !failed || (items.length > 0 && !getState().navigation.assistTiles);
  if (isBetter) dispatch(navigationActions.setAssistTiles({ assistTiles: items }));
  return failed ? failure : { ok: true, data: items.length };
}
