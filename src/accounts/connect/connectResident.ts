import { clientApi } from '@/core/api/clientApi';
import { residentApi } from '@/core/api/residentApi';
import { isUncertain } from '@/core/http/serverResponse';
import { sameId } from '@/core/records/common';

import { residentOf } from './refusal';

/** Whom the code belongs to, if they are among the user's own residents. */
async function connectedBy(connect_code: string) {
  const [whose, communities] = await Promise.all([
    residentApi.fromConnectCode(connect_code),
    clientApi.managingFacilitiesV2(),
  ]);
  if (!whose.ok || !communities.ok) return undefined;
  const answers = await Promise.all(communities.data.map(({ facility }) => clientApi.getResidents(facility.id)));
  const links = answers.flatMap((answer) => (answer.ok ? answer.data.data : []));
  return links.find(({ resident }) => sameId(resident.id, whose.data.id))?.resident;
}

/** Connects the signed-in user with a resident. When the answer is lost, the user's residents tell. */
export async function connectResident(connect_code: string) {
  const answer = await residentApi.residentConnectCode({ connect_code });
  const connected = isUncertain(answer) ? await connectedBy(connect_code) : undefined;
  return residentOf(connected ? { ok: true, data: connected } : answer);
}
