import { groupsApi } from '@/core/api/groupsApi';
import { newestOnly } from '@/core/community/asker';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { groupActions } from '@/core/store/group';
import { navigationActions } from '@/core/store/navigation';
import { socketActions } from '@/core/store/socket';

const start = newestOnly();

/** All groups of the community, its care settings among them. What is known stays when they can't be loaded. */
export async function loadGroups() {
  const stillWanted = start();
  const answer = await groupsApi.listGroups();
  if (!stillWanted()) return answer;
  if (answer.ok) {
    const { groups } = answer.data;
    dispatch(groupActions.setGroups(groups));
    dispatch(navigationActions.setGroups({ caresettings: groups.filter(({ care_setting }) => care_setting) }));
  } else if (!getState().group.groups) dispatch(groupActions.setGroups([]));
  return answer;
}

/** Groups or their members were changed here: every phone of the community loads them anew. */
export function announceGroups(community: Id) {
  dispatch(socketActions.broadcastMessage({ type: 'GROUP_UPDATED', community }));
  void loadGroups();
}
