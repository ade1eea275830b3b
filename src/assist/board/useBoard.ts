import { useEffect, useMemo, useRef, useState } from 'react';

import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { assistActions } from '@/core/store/assist';
import { loadAssistTiles } from '@/dashboard/shared/loadDashboard';

import { requestFeed } from '../shared/requestFeed';
import { useRequestFeed } from '../shared/useRequestFeed';
import { useRequestPictures } from '../shared/useRequestPictures';
import { tabsOf } from './board.logic';

const boardFeed = () =>
  requestFeed({
    perPage: 30,
    queries: () => ({ me: { assigned: 'me' }, unassigned: { assigned: 'no' }, assigned: { assigned: 'yes' } }),
    placesOf: (request) => tabsOf(request, getState().user.profile?.id),
    read: () => getState().assist.tabRequests,
    write: (lists) => dispatch(assistActions.setTabRequests(lists)),
  });

/** The open requests of the community, as the server has them. */
export function useBoard() {
  const [feed] = useState(boardFeed);
  const load = useRequestFeed(feed);
  const tabs = useAppSelector(({ assist }) => assist.tabRequests);
  const tiles = useAppSelector(({ assist }) => assist.assistTileIdToTileMap);
  const all = useMemo(() => [...tabs.unassigned, ...tabs.assigned], [tabs]);
  useRequestPictures(all);

  // A tile may be newer than the list of tiles; one that isn't in the new list either is not asked for again.
  const asked = useRef(new Set<Id>());
  useEffect(() => {
    const unknown = all
      .map(({ assist_tile_id }) => String(assist_tile_id))
      .filter((id) => !tiles[id] && !asked.current.has(id));
    for (const id of unknown) asked.current.add(id);
    if (unknown.length) void loadAssistTiles();
  }, [all, tiles]);
  return { tabs, tiles, load };
}
