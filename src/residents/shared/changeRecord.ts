import { isUserAnAdmin } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { residentApi } from '@/core/api/residentApi';
import { isUncertain } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { toLinkedResident } from '@/core/records/linkedResident';
import type { LinkedResident, Resident } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';

/** Staff ask for the record; a family user's own names for the resident stand in their links. */
async function recordNow(id: Id): Promise<LinkedResident | undefined> {
  const { profile, selectedCommunityId } = getState().user;
  if (isUserAnAdmin(profile?.role)) {
    const answer = await residentApi.getInfo(id);
    return answer.ok ? answer.data : undefined;
  }
  const links = await clientApi.getResidents(selectedCommunityId);
  return links.ok ? links.data.data.map(toLinkedResident).find((one) => sameId(one.id, id)) : undefined;
}

/** Has the app show a resident as the server has them now: after a change that nobody answered. */
export async function readRecord(id: Id) {
  const data = await recordNow(id);
  if (data) dispatch(residentActions.patchResident({ id, data }));
}

/** Changes fields of a resident's record. */
export async function changeRecord(id: Id, fields: Partial<Omit<Resident, 'profile_picture'>>) {
  const answer = await residentApi.updateResident({ resident_id: id, ...fields }, true);
  if (answer.ok) dispatch(residentActions.patchResident({ id, data: fields }));
  else if (isUncertain(answer)) void readRecord(id);
  return answer;
}
