import { useEffect, useMemo, useState } from 'react';

import type { AssistRequest } from '@/core/records/assist';
import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { loadAssistTiles } from '@/dashboard/shared/loadDashboard';

import { loadRequests } from '../shared/register';
import { useRequestPictures } from '../shared/useRequestPictures';
import { useRequestsLoad } from '../shared/useRequestsLoad';

const TRY_AGAIN = 5000;

/**
 * The tiles of the requests. One may be newer than the list of tiles, and without the list no request shows: it is asked for
 * until it has come. What isn't in it then stays unknown.
 */
function useTiles(requests: readonly AssistRequest[]) {
  const tiles = useAppSelector(({ assist }) => assist.assistTileIdToTileMap);
  const [missing, setMissing] = useState<readonly Id[]>([]);
  const [tries, setTries] = useState(0);
  const named = new Set(requests.map(({ assist_tile_id }) => String(assist_tile_id)));
  const unknown = [...named].filter((id) => !tiles[id] && !missing.includes(id)).join();
  useEffect(() => {
    if (!unknown) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    void loadAssistTiles().then((came) => {
      if (came) setMissing((before) => [...before, ...unknown.split(',')]);
      else timer = setTimeout(() => setTries(tries + 1), TRY_AGAIN);
    });
    return () => clearTimeout(timer);
  }, [unknown, tries]);
  return { tiles, awaited: Boolean(unknown) };
}

/** The open requests of the community, as the server has them. */
export function useBoard() {
  const load = useRequestsLoad();
  useEffect(() => void loadRequests(), []);
  const tabs = useAppSelector(({ assist }) => assist.tabRequests);
  const all = useMemo(() => [...tabs.unassigned, ...tabs.assigned], [tabs]);
  useRequestPictures(all);
  const { tiles, awaited } = useTiles(all);
  return { tabs, tiles, load, awaited };
}
