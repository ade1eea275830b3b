import { groupsApi } from '@/core/api/groupsApi';
import { residentApi } from '@/core/api/residentApi';
import { messageService } from '@/core/bus/messageService';
import type { ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';

import { isUncertain } from './apartments';

/** Whether the resident is in the group, as asked for; when the answer was lost, their groups tell. */
async function holds(answer: ServerResponse, residentId: Id, groupId: Id, member: boolean) {
  if (!isUncertain(answer)) return answer.ok;
  const now = await residentApi.getGroups(residentId);
  return now.ok && now.data.groups.some(({ id }) => sameId(id, groupId)) === member;
}

function announce(type: 'CARE_SETTING_MEMBER_REMOVED' | 'CARE_SETTING_MEMBER_UPDATED', resident_id: Id, id: Id) {
  const care_setting_id = type === 'CARE_SETTING_MEMBER_UPDATED' ? id : null;
  dispatch(residentActions.patchResident({ id: resident_id, data: { care_setting_id } }));
  messageService.send({ type, payload: { resident_id, care_setting_id: id } });
}

/**
 * Moves a resident from one care setting, if they are in any, to another: nobody is in two. When they can't enter the new
 * one they return to the old. Gives the answer that failed.
 */
export async function changeCareSetting(residentId: Id, from: Id | undefined, to: Id) {
  const enter = async (groupId: Id) => {
    const answer = await groupsApi.addGroupMember(groupId, residentId);
    if (!(await holds(answer, residentId, groupId, true))) return answer;
    announce('CARE_SETTING_MEMBER_UPDATED', residentId, groupId);
    return undefined;
  };
  if (from !== undefined) {
    const answer = await groupsApi.removeGroupMember(from, residentId);
    if (!(await holds(answer, residentId, from, false))) return answer;
    announce('CARE_SETTING_MEMBER_REMOVED', residentId, from);
  }
  const refused = await enter(to);
  if (refused && from !== undefined) await enter(from);
  return refused;
}
