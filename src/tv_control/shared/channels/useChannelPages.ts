import { useCallback, useEffect, useRef, useState } from 'react';

import { favouriteApi, type FavouriteOwner } from '@/core/api/favouriteApi';
import type { Load } from '@/core/http/useAnswer';
import type { favChannel } from '@/core/records/favourites';
import { sentIn } from '@/core/records/leaveOut';

import { channelId } from '../favourites/tiles.logic';

const PER_PAGE = 50;

interface Pages {
  /** What was searched for. */
  query: string;
  channels: favChannel[];
  /** The last one that came; 0: the first one couldn't be loaded. */
  page: number;
  atEnd: boolean;
}

const append = (known: favChannel[], found: favChannel[]) => {
  const ids = new Set(known.map(channelId));
  return [...known, ...found.filter((channel) => !ids.has(channelId(channel)) && ids.add(channelId(channel)))];
};

/**
 * The channels that can be chosen for a resident, an apartment or a community, page by page: `more` asks for the next one
 * unless one is on its way. `onFailure` gets what the server said when a page couldn't be loaded.
 */
export function useChannelPages(owner: FavouriteOwner, typed: string, onFailure?: (error?: string) => void) {
  const query = typed.trim();
  const [pages, setPages] = useState<Pages>();
  const [loadingMore, setLoadingMore] = useState(false);
  const asked = useRef<symbol | undefined>(undefined);
  const fail = useRef(onFailure);
  useEffect(() => {
    fail.current = onFailure;
  });

  const { facility_id, resident_id, room_id } = owner;
  const load = useCallback(
    (page: number) => {
      const request = Symbol('a page of channels');
      asked.current = request;
      const fields = { page, per_page: PER_PAGE, ...(query && { query }), facility_id, resident_id, room_id };
      return favouriteApi.listEligibleChannels(fields).then((answer) => {
        // Of a search that was changed meanwhile, or a screen that was closed.
        if (asked.current !== request) return;
        asked.current = undefined;
        setLoadingMore(false);
        if (!answer.ok) {
          if (page === 1) setPages({ query, channels: [], page: 0, atEnd: true });
          fail.current?.(answer.data.error);
          return;
        }
        const found = answer.data.Channel ?? [];
        setPages((before) => ({
          query,
          channels: append(page === 1 ? [] : (before?.channels ?? []), found),
          page,
          atEnd: sentIn(found) === 0,
        }));
      });
    },
    [query, facility_id, resident_id, room_id],
  );
  useEffect(() => {
    void load(1);
    return () => {
      asked.current = undefined;
    };
  }, [load]);

  const current = pages?.query === query ? pages : undefined;
  const state: Load = {
    loading: !current,
    failed: current?.page === 0,
    reload: () => {
      setPages(undefined);
      return load(1);
    },
  };
  return {
    channels: current?.channels ?? none,
    load: state,
    loadingMore,
    more: () => {
      if (asked.current || !current || current.atEnd) return;
      setLoadingMore(true);
      void load(current.page + 1);
    },
  };
}

const none: favChannel[] = [];
