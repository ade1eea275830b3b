import { groupsApi } from '@/core/api/groupsApi';
import { editsOf } from '@/core/forms/editsOf';
import { ticked, type Ticks } from '@/core/forms/lists';
import { createOnce } from '@/core/http/createOnce';
import { mapAnswer, type ServerResponse, settled } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import { getState } from '@/core/store/access';

type NewGroup = Parameters<typeof groupsApi.addGroup>[0];
type ChangedGroup = Parameters<typeof groupsApi.updateGroup>[0];

/** Adds one group, however often the answer gets lost. No two groups of a community have the same name. */
export const addGroup = (key: string, fields: NewGroup, isCareSetting: boolean) =>
  createOnce<Group>({
    key,
    known: getState().group.groups ?? undefined,
    create: () => (isCareSetting ? groupsApi.addCareSetting : groupsApi.addGroup)(fields),
    async list() {
      const answer = await groupsApi.listGroups();
      return answer.ok ? { ok: true, data: answer.data.groups } : answer;
    },
    isSent: ({ name }) => name === fields.name,
    change: ({ id }) => changeGroup({ ...fields, group_id: id }, isCareSetting),
  });

export const changeGroup = (fields: ChangedGroup, isCareSetting: boolean) =>
  (isCareSetting ? groupsApi.updateCareSetting : groupsApi.updateGroup)(fields);

/** Fails only when the group may still be there: a colleague may have been faster, or the answer got lost. */
export async function deleteGroup(id: Id): Promise<ServerResponse> {
  const answer = await groupsApi.deleteGroup(id);
  if (answer.status === 404) return { ok: true, data: {} };
  return settled(answer, async () => {
    const all = await groupsApi.listGroups();
    return all.ok && !all.data.groups.some((group) => sameId(group.id, id));
  });
}

/** Takes everybody out of it. That goes out only once: colleagues may be adding others. */
export const emptyGroup = async (group_id: Id) =>
  settled(await groupsApi.removeAllMembers(group_id), async () => {
    const now = await groupsApi.listGroupedResidents(group_id);
    return now.ok && !now.data.residents.length;
  });

/** What changes of a group's members. Those whom a colleague adds or removes meanwhile stay added or removed. */
export const editsOfMembers = (group_id: Id, members: readonly Id[]) =>
  editsOf<Ticks>(ticked(members), async () =>
    mapAnswer(await groupsApi.listGroupedResidents(group_id), ({ residents }) => ticked(residents.map(({ id }) => id))),
  );
