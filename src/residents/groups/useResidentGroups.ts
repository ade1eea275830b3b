import { useEffect, useRef } from 'react';

import { residentApi } from '@/core/api/residentApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import { isOpen } from '@/core/residents/openRecord';
import { dispatch, getState } from '@/core/store/access';
import { addResidentActions } from '@/core/store/addResident';
import { useAppSelector } from '@/core/store/appStore';

/** Reads a resident's groups, without the care setting, for the screens that show them. */
export async function loadResidentGroups(residentId: Id) {
  const answer = await residentApi.getGroups(residentId);
  if (answer.ok && isOpen(residentId))
    dispatch(
      addResidentActions.setResidentSelectedGrps(answer.data.groups.filter(({ care_setting }) => !care_setting)),
    );
  return answer;
}

/** The open resident's groups; nothing until they are known. */
export function useResidentGroups(residentId = '') {
  const groups = useAppSelector(({ addResident }) => addResident.residentSelectedGrps);
  const load = useAnswer(() => loadResidentGroups(residentId), residentId);
  const covered = useRef<{ residentId: Id; groups: typeof groups }>(undefined);
  useEffect(() => {
    // After a look at another resident, those known before hold until they are loaded anew.
    if (covered.current?.residentId === residentId)
      dispatch(addResidentActions.setResidentSelectedGrps(covered.current.groups));
    return () => {
      covered.current = { residentId, groups: getState().addResident.residentSelectedGrps };
      dispatch(addResidentActions.setResidentSelectedGrps(null));
    };
  }, [residentId]);
  return { groups, load };
}
