import { useEffect } from 'react';

import { tellError } from '@/core/dialogs/tell';
import { useStoreLoad } from '@/core/store/useStoreLoad';

import { LOAD_FAILURE } from './readRequests';
import { loadRequests } from './register';

/** How far the open requests have come. While a load fails, who looks at them is told, because some may be missing. */
export function useRequestsLoad() {
  const load = useStoreLoad(loadRequests, ({ status }) => status.requestsStatus);
  useEffect(() => {
    if (load.failed) tellError(LOAD_FAILURE);
  }, [load.failed]);
  return load;
}
