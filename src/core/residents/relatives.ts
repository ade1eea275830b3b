import { residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import { useInTurn } from '@/core/http/useInTurn';
import { type Id } from '@/core/records/common';
import type { Relative } from '@/core/records/residents';
import { isOpen } from '@/core/residents/openRecord';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

const open = () => getState().navigation.resident;

async function loadRelatives(residentId: Id) {
  const answer = await residentApi.getRelatives(residentId);
  if (answer.ok && isOpen(residentId)) {
    const rels = answer.data.relatives;
    dispatch(navigationActions.setResident({ rels, relCnt: rels.length }));
  }
  return answer;
}

/** A resident's contacts, whether or not a screen has shown them; nobody when they can't be had. */
export async function relativesOf(residentId: Id): Promise<readonly Relative[]> {
  const known = isOpen(residentId) ? open()?.rels : undefined;
  if (known) return known;
  const answer = await loadRelatives(residentId);
  return answer.ok ? answer.data.relatives : [];
}

/** The open resident's contacts, nothing until they are known. Asked for anew when they or a given value change. */
export const useRelatives = (residentId: Id, refresh?: number) => useRelativesLoad(residentId, refresh).relatives;

/** The same for who also shows how far the load has come. */
export function useRelativesLoad(residentId: Id, refresh?: number) {
  const load = useAnswer(() => loadRelatives(residentId), residentId, refresh);
  const reload = useInTurn(load.reload);
  useBus({ CONTACT_UPDATED: () => void reload(), CONTACT_INVITE_UPDATED: () => void reload() });
  const relatives = useAppSelector(({ navigation }) => navigation.resident?.rels);
  return { relatives, load: { ...load, reload } };
}
