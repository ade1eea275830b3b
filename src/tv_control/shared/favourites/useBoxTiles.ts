/*
 * Gathers what one TV box can start from three separate requests: its favourites, the order of its
 * sections and the active web pages. Each request reports its own failure, and `reOrderFavs` joins
 * the answers into sections, which are built anew whenever one of them changes. Until the order is
 * there, no section exists.
 */
import { useMemo } from 'react';

import { favouriteApi } from '@/core/api/favouriteApi';
import { tellError } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer, wholeLoad } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import type { webFav } from '@/core/records/favourites';
import { sentIn } from '@/core/records/leaveOut';

import { reOrderFavs } from './tiles.logic';

const PER_PAGE = 30;

/** As many as could be read. */
async function loadFavWebPages(silent: boolean): Promise<ServerResponse<webFav[]>> {
  const pages: webFav[] = [];
  for (let page = 1; ; page += 1) {
    const answer = await favouriteApi.getFavWebpages({ sort_by: 'name', page, per_page: PER_PAGE, active: true });
    // Told even when earlier pages were read and the result still counts as a success.
    if (!answer.ok && !silent) tellError('Error loading favourite webpages.');
    if (!answer.ok && !pages.length) return answer;
    // A later page that fails stands as an empty one, which ends the loop and keeps what came
    // before.
    const found = answer.ok ? (answer.data.web_favs ?? []) : [];
    pages.push(...found);
    // A full page may have a successor: 30 and 12 end after the second request, 30 and 30 take a
    // third.
    if (sentIn(found) !== PER_PAGE) return { ok: true, data: pages };
  }
}

async function loadFavourites(switch_id: Id) {
  const answer = await favouriteApi.listSwitchFavs(switch_id, 'All');
  if (!answer.ok) log.error('Error retrieving the app list.');
  return answer;
}

async function loadFavsOrder(resident_id: Id, switch_id: Id, silent: boolean) {
  const answer = await favouriteApi.getFavsOrder({ resident_id, switch_id });
  if (!answer.ok && !silent) tellError(answer.data.error || 'Error in Getting Favs order response');
  return answer;
}

/** What a TV box can start, by section. A list that comes late joins its section. */
export function useBoxTiles(resident_id: Id, switch_id: Id) {
  const favourites = useAnswer(() => loadFavourites(switch_id), switch_id);
  const order = useAnswer((again) => loadFavsOrder(resident_id, switch_id, again), resident_id, switch_id);
  const pages = useAnswer(loadFavWebPages);
  const sections = useMemo(
    () => reOrderFavs(order.data?.order, { ...favourites.data, WebPage: pages.data }),
    [order.data, favourites.data, pages.data],
  );
  // Web pages count towards `loading` but not towards failure, so the other tiles remain usable
  // without them.
  const load = wholeLoad(favourites, order);
  return { sections, load: { ...load, loading: load.loading || pages.loading } };
}
