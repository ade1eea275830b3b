import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { tellError, tellFailure } from '@/core/dialogs/tell';
import { useInTurn } from '@/core/http/useInTurn';
import { sameId } from '@/core/records/common';
import type { webFav } from '@/core/records/favourites';
import { network } from '@/platform/network';

import { useOnce } from '../useOnce';
import { changeWebPage, readWebPages } from './webPages';

/** The web pages that residents may open on their TVs; asked for when first wanted. */
export function useWebFavourites(wanted: boolean) {
  const [state, setState] = useState({ pages: [] as webFav[], loading: false, failed: false });
  const known = useRef(false);
  const { working, once } = useOnce();
  const reload = useInTurn(async () => {
    setState((before) => ({ ...before, loading: true }));
    const { items, failed = false } = await readWebPages();
    // What was just said of a change stays: the page itself says that the list is missing.
    if (failed && (items.length || !known.current)) tellError('Error loading favourite webpages.');
    known.current ||= !failed;
    setState({ pages: items, loading: false, failed });
  });
  const loadFirst = useEffectEvent(() => {
    if (!state.pages.length) void reload();
  });
  useEffect(() => {
    if (wanted) loadFirst();
  }, [wanted]);
  useBus({ FAV_WEBPAGE_UPDATED: () => void reload() });
  useEffect(() => (state.failed ? network.onReturn(() => void reload()) : undefined), [state.failed, reload]);

  const onToggle = (page: webFav) =>
    once(async () => {
      const active = !page.active;
      const answer = await changeWebPage(page.id, { active });
      if (answer.ok)
        return setState((before) => ({
          ...before,
          pages: before.pages.map((one) => (sameId(one.id, page.id) ? { ...one, active } : one)),
        }));
      tellFailure(answer, 'Error updating favourite webpage.');
      return answer.reason === 'notSent' ? undefined : reload();
    });
  return { ...state, reload, busy: working || (wanted && state.loading), onToggle };
}
