import { useEffect, useRef } from 'react';

import { tellError } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerAbout } from '@/core/http/useAnswer';
import { useInView } from '@/core/routes/useInView';
import { useStoreLoad } from '@/core/store/useStoreLoad';

import type { About } from './lists.logic';
import { LOAD_FAILURE } from './readRequests';
import { loadOwnRequests, loadRequests } from './register';

/**
 * How far the open requests have come. Where the whole list can't be loaded, those of one resident or apartment are loaded by
 * themselves. When that fails too, the screen says so, because some may be missing.
 */
export function useRequestsLoad(about?: About) {
  const all = useStoreLoad(loadRequests, ({ status }) => status.requestsStatus);
  const asksOwn = all.failed && about !== undefined;
  const own = useAnswerAbout(`${asksOwn}`, async (): Promise<ServerResponse> => {
    return asksOwn ? loadOwnRequests(about, false) : { ok: true, data: {} };
  });
  const load = asksOwn ? own : all;
  const inView = useInView();
  const told = useRef(false);
  useEffect(() => {
    if (load.failed && inView && !told.current) tellError(LOAD_FAILURE);
    told.current = load.failed && (inView || told.current);
  }, [load.failed, inView]);
  return load;
}
