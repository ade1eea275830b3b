import { useEffect, useMemo, useState } from 'react';

import { favouriteApi, type favsOrder } from '@/core/api/favouriteApi';
import { tellError } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import type { webFav } from '@/core/records/favourites';

import { type BoxLists, reOrderFavs } from './tiles.logic';

const PER_PAGE = 30;

/** As many as could be read. */
async function loadFavWebPages(): Promise<webFav[]> {
  const pages: webFav[] = [];
  for (let page = 1; ; page += 1) {
    const answer = await favouriteApi.getFavWebpages({ sort_by: 'name', page, per_page: PER_PAGE, active: true });
    if (!answer.ok) tellError('Error loading favourite webpages.');
    const found = answer.ok ? (answer.data.web_favs ?? []) : [];
    pages.push(...found);
    if (found.length !== PER_PAGE) return pages;
  }
}

/** What a TV box can start, by section. A list that comes late joins its section. */
export function useBoxTiles(resident_id: Id, switch_id: Id) {
  const [lists, setLists] = useState<BoxLists>({});
  const [order, setOrder] = useState<favsOrder['order']>();
  const [loading, setLoading] = useState(true);

  useEffect(() => {
    let open = true;
    const add = (some: BoxLists) => open && setLists((others) => ({ ...others, ...some }));
    const loadFavourites = async () => {
      const answer = await favouriteApi.listSwitchFavs(switch_id, 'All');
      if (answer.ok) add({ App: answer.data.App, Channel: answer.data.Channel, Device: answer.data.Device });
      else log.error('Error retrieving the app list.');
    };
    const loadFavsOrder = async () => {
      const answer = await favouriteApi.getFavsOrder({ resident_id, switch_id });
      if (!open) return;
      if (answer.ok) setOrder(answer.data.order);
      else tellError(answer.data.error || 'Error in Getting Favs order response');
    };
    const all = [loadFavourites(), loadFavsOrder(), loadFavWebPages().then((WebPage) => add({ WebPage }))];
    void Promise.all(all).then(() => open && setLoading(false));
    return () => {
      open = false;
    };
  }, [resident_id, switch_id]);

  return { sections: useMemo(() => reOrderFavs(order, lists), [order, lists]), loading };
}
