import { useEffect, useMemo } from 'react';

import type { AssistRequest } from '@/core/records/assist';
import { useAppSelector } from '@/core/store/appStore';
import { loadAssistTiles } from '@/dashboard/shared/loadDashboard';

import { loadRequests } from '../shared/register';
import { useRequestPictures } from '../shared/useRequestPictures';
import { useRequestsLoad } from '../shared/useRequestsLoad';

/** The tiles of the requests. When a request names a tile that isn't in the list of tiles, the list is loaded again. */
function useTiles(requests: readonly AssistRequest[]) {
  const tiles = useAppSelector(({ assist }) => assist.assistTileIdToTileMap);
  const named = new Set(requests.map(({ assist_tile_id }) => String(assist_tile_id)));
  const unknown = [...named].filter((id) => !tiles[id]).join();
  useEffect(() => {
    if (unknown) void loadAssistTiles();
  }, [unknown]);
  return tiles;
}

/** The open requests of the community, as the server has them. */
export function useBoard() {
  const load = useRequestsLoad();
  useEffect(() => void loadRequests(), []);
  const tabs = useAppSelector(({ assist }) => assist.tabRequests);
  const all = useMemo(() => [...tabs.unassigned, ...tabs.assigned], [tabs]);
  useRequestPictures(all, load.loading);
  return { tabs, tiles: useTiles(all), load };
}
