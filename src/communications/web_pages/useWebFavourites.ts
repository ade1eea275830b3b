import { useEffect, useEffectEvent, useState } from 'react';

import { favouriteApi } from '@/core/api/favouriteApi';
import { useBus } from '@/core/bus/useBus';
import { tellError } from '@/core/dialogs/tell';
import { readPages } from '@/core/http/readPages';
import { settled } from '@/core/http/serverResponse';
import { useInTurn } from '@/core/http/useInTurn';
import { sameId } from '@/core/records/common';
import type { webFav } from '@/core/records/favourites';

import { useOnce } from '../useOnce';

const PER_PAGE = 30;

export const readWebFavourites = () =>
  readPages<webFav>(PER_PAGE, async (query) => {
    const answer = await favouriteApi.getFavWebpages({ sort_by: 'name', ...query });
    return answer.ok ? { ok: true, data: { data: answer.data.web_favs } } : answer;
  });

/** The web pages that residents may open on their TVs; asked for when first wanted. */
export function useWebFavourites(wanted: boolean) {
  const [state, setState] = useState({ pages: [] as webFav[], loading: false, failed: false });
  const { working, once } = useOnce();
  const reload = useInTurn(async () => {
    setState((before) => ({ ...before, loading: true }));
    const { items, failed = false } = await readWebFavourites();
    if (failed) tellError('Error loading favourite webpages.');
    setState({ pages: items, loading: false, failed });
  });
  const loadFirst = useEffectEvent(() => {
    if (!state.pages.length) void reload();
  });
  useEffect(() => {
    if (wanted) loadFirst();
  }, [wanted]);
  useBus({ FAV_WEBPAGE_UPDATED: () => void reload() });

  const onToggle = (page: webFav) =>
    once(async () => {
      const changed = { ...page, active: !page.active };
      const isMade = ({ id, active }: webFav) => sameId(id, page.id) && active === changed.active;
      const answer = await settled(await favouriteApi.updateFavWebpage({ web_fav_id: page.id, ...changed }), async () =>
        (await readWebFavourites()).items.some(isMade),
      );
      if (!answer.ok) return tellError('Error updating favourite webpage.');
      return setState((before) => ({
        ...before,
        pages: before.pages.map((one) => (sameId(one.id, page.id) ? changed : one)),
      }));
    });
  return { ...state, reload, busy: working || (wanted && state.loading), onToggle };
}
