import { isUserAnAdmin } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { residentApi } from '@/core/api/residentApi';
import { isUncertain, mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { toLinkedResident } from '@/core/records/linkedResident';
import type { LinkedResident, Resident } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { residentActions, residentSelector } from '@/core/store/resident';

/** Staff ask for the record; a family user's own names for the resident stand in their links. */
export async function recordNow(id: Id): Promise<ServerResponse<LinkedResident>> {
  const { profile, selectedCommunityId } = getState().user;
  if (isUserAnAdmin(profile?.role)) return residentApi.getInfo(id);
  return mapAnswer(await clientApi.getResidents(selectedCommunityId), ({ data }) =>
    data.map(toLinkedResident).find((one) => sameId(one.id, id)),
  );
}

/** Has the app show a resident as the server has them now. */
export async function readRecord(id: Id) {
  const now = await recordNow(id);
  if (now.ok) dispatch(residentActions.patchResident({ id, data: now.data }));
}

/** Shows a change that was made, and after one that nobody answered what the server holds. */
function show(id: Id, answer: ServerResponse, data: Partial<LinkedResident>) {
  if (answer.ok) dispatch(residentActions.patchResident({ id, data }));
  else if (isUncertain(answer)) void readRecord(id);
  return answer;
}

/** Changes fields of a resident's record. */
export const changeRecord = async (id: Id, fields: Partial<Omit<Resident, 'profile_picture'>>) =>
  show(id, await residentApi.updateResident({ resident_id: id, ...fields }, true), fields);

/** Who the resident is to the user; `uuid` is the link between them. */
export const saveRelation = async (id: Id, uuid: string, relation_family: string) =>
  show(id, await dashboardApi.setResidentRelation({ uuid, relation_family }), { relation_family });

/** The user's own name for the resident, shown to them in place of the resident's. */
export async function saveNickName(id: Id, nick_name: string) {
  const answer = await residentApi.updateResidentNickName({ resident_id: id, nick_name });
  const { name, resident_name = name } = residentSelector(getState().resident, id) ?? {};
  return show(id, answer, { nick_name, name: nick_name || resident_name });
}
