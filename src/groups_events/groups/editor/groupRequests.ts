import { groupsApi } from '@/core/api/groupsApi';
import { isUncertain, sendUntilSure, type ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import { getState } from '@/core/store/access';

import type { GroupDraft } from './drafts';

type NewGroup = Parameters<typeof groupsApi.addGroup>[0];
type ChangedGroup = Parameters<typeof groupsApi.updateGroup>[0];

/**
 * Saves what one editor makes: one group, however often the answer gets lost. No two groups of a community have the same name,
 * so the list tells whether it is there.
 */
export function groupCreation(isCareSetting: boolean) {
  const add = isCareSetting ? groupsApi.addCareSetting : groupsApi.addGroup;
  /** The groups before the try whose answer got lost. */
  let before: readonly Group[] | null = null;
  const find = async (name: string) => {
    const all = before && (await groupsApi.listGroups());
    if (!all?.ok) return undefined;
    const known = new Set(before?.map(({ id }) => id));
    before = null;
    return all.data.groups.find((group) => group.name === name && !known.has(group.id));
  };
  return async (fields: NewGroup): Promise<ServerResponse> => {
    const earlier = await find(fields.name);
    // More may have been chosen since.
    if (earlier) return changeGroup({ ...fields, group_id: earlier.id }, isCareSetting);
    const { groups } = getState().group;
    const answer = await add(fields);
    if (!isUncertain(answer)) return answer;
    before = groups;
    return (await find(fields.name)) ? { ok: true, data: {} } : answer;
  };
}

/** A change whose answer got lost is sent once more, which does no harm. */
export const changeGroup = (fields: ChangedGroup, isCareSetting: boolean) =>
  sendUntilSure(() => (isCareSetting ? groupsApi.updateCareSetting : groupsApi.updateGroup)(fields));

/** Fails only when the group is still there: a colleague may have been faster, or the answer got lost. */
export async function deleteGroup(id: Id): Promise<ServerResponse> {
  const answer = await groupsApi.deleteGroup(id);
  if (!isUncertain(answer) && answer.status !== 404) return answer;
  const all = await groupsApi.listGroups();
  return all.ok && !all.data.groups.some((group) => sameId(group.id, id)) ? { ...all, data: {} } : answer;
}

/** Who will be in a group for which residents were chosen: those whom a colleague added or removed meanwhile stay so. */
export async function membersOf({
  group_id = '',
  members = [],
  chosen,
}: GroupDraft): Promise<ServerResponse<readonly Id[] | undefined>> {
  if (!chosen) return { ok: true, data: undefined };
  const now = await groupsApi.listGroupedResidents(group_id);
  if (!now.ok) return now;
  const [before, wanted] = [new Set(members), new Set(chosen)];
  const stay = now.data.residents.map(({ id }) => id).filter((id) => wanted.has(id) || !before.has(id));
  return { ok: true, data: [...new Set([...stay, ...chosen.filter((id) => !before.has(id))])] };
}
