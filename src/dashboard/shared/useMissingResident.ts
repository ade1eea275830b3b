import { useEffect, useState } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { residentApi } from '@/core/api/residentApi';
import { rememberAsker } from '@/core/community/asker';
import { getChatRoomData } from '@/core/community/chatCounters';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentActions } from '@/core/store/resident';
import { statusActions } from '@/core/store/status';
import { searchesResidentsSelector } from '@/core/store/user';

async function fetchResident(id: Id) {
  const stillWanted = rememberAsker();
  const answer = await residentApi.getInfo(id);
  if (!stillWanted()) return;
  if (answer.ok) {
    const residents = [...getState().resident.residents, answer.data];
    dispatch(residentActions.setResidents(residents));
    void getChatRoomData(residents);
  }
  dispatch(statusActions.setResidentsStatus(answer.ok ? 'success' : 'error'));
  dispatch(statusActions.setRoomsStatus(answer.ok ? 'success' : 'error'));
}

/**
 * Where staff search instead of listing everybody, a link or notice can lead to a resident whom no search has found yet:
 * that one is fetched. Tells whether the answer is still to come.
 */
export function useMissingResident(id: Id, missing: boolean) {
  const wanted = useAppSelector(
    (state) => missing && isUserAnAdmin(state.user.profile?.role) && searchesResidentsSelector(state),
  );
  const [answered, setAnswered] = useState<Id>();
  useEffect(() => {
    if (wanted) void fetchResident(id).finally(() => setAnswered(id));
  }, [wanted, id]);
  return wanted && answered !== id;
}
