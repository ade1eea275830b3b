import { useEffect, useRef, useState } from 'react';

import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberAsker } from '@/core/community/asker';
import { getChatRoomData } from '@/core/community/chatCounters';
import { log } from '@/core/logging/log';
import type { Resident } from '@/core/records/residents';
import { useAppDispatch } from '@/core/store/appStore';
import { residentActions } from '@/core/store/resident';
import { type LoadStatus, statusActions } from '@/core/store/status';

const SEARCH_PAUSE = 500;
const SHORTEST = 3;

/** The results are the store's residents, so that the screens of a resident who is opened from them find that resident. */
export function useResidentSearch() {
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  const [results, setResults] = useState<Resident[]>([]);
  const [searching, setSearching] = useState(false);
  const [failed, setFailed] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Only the newest search counts; leaving the screen or opening a result is newer than any before. */
  const newest = useRef(0);

  function show(residents: Resident[]) {
    setResults(residents);
    dispatch(residentActions.setResidents(residents));
  }
  // The screens of a resident wait until both lists count as loaded.
  function setStatus(status: LoadStatus) {
    dispatch(statusActions.setResidentsStatus(status));
    dispatch(statusActions.setRoomsStatus(status));
  }
  function stop() {
    clearTimeout(timer.current);
    newest.current += 1;
  }

  async function searchResidents(typed: string) {
    const query = typed.trim();
    if (query && query.length < SHORTEST) return;
    const run = (newest.current += 1);
    setSearching(Boolean(query));
    setFailed(false);
    if (!query) {
      show([]);
      setStatus('');
      return;
    }
    const sameCommunity = rememberAsker();
    const answer = await dashboardApi.searchResidents({ query });
    if (run !== newest.current || !sameCommunity()) return;
    setSearching(false);
    if (answer.ok) {
      show(answer.data.residents);
      void getChatRoomData(answer.data.residents);
    } else {
      log.error('failed to load residents');
      // Those of the search before would pass for this one's.
      setResults([]);
      setFailed(true);
    }
    setStatus(answer.ok ? 'success' : 'error');
  }

  useEffect(() => stop, []);

  return {
    text,
    results,
    searching,
    load: { loading: false, failed, reload: () => searchResidents(text) },
    stop() {
      stop();
      setSearching(false);
    },
    setSearchTextAlways(next: string) {
      setText(next);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => void searchResidents(next), SEARCH_PAUSE);
    },
  };
}
