import { useState } from 'react';

import { groupsApi } from '@/core/api/groupsApi';
import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { askToExit } from '@/core/dialogs/ask';
import { failureText, tellError } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { addResidentActions } from '@/core/store/addResident';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { sortedByName } from '@/core/text/naturalOrder';

import { useGroups } from '../shared/communityLists';
import { loadResidentGroups } from './useResidentGroups';

const INCOMPLETE = 'Not all groups could be changed. Please look at them again.';

/** Changes the memberships and reads the groups again. Gives back what is to be said when they aren't as chosen. */
async function change(residentId: Id, switched: ReadonlyMap<Id, boolean>) {
  const entries = [...switched];
  const removed = entries.filter(([, on]) => !on).map(([id]) => id);
  const added = entries.filter(([, on]) => on).map(([id]) => id);
  const facility_id = selectedCommunity();
  const answers: ServerResponse[] = await Promise.all(removed.map((id) => groupsApi.removeGroupMember(id, residentId)));
  if (added.length)
    answers.push(
      await residentApi.addResidentToGrps({ facility_id, resident_id: residentId, group_id: added.join(',') }),
    );
  const now = await loadResidentGroups(residentId);
  const failed = answers.find((answer) => !answer.ok);
  if (!now.ok) return failed && failureText(failed, INCOMPLETE);
  const isMember = (id: Id) => now.data.groups.some((group) => sameId(group.id, id));
  return entries.every(([id, on]) => isMember(id) === on) ? undefined : INCOMPLETE;
}

export function useGroupSelect() {
  const { mode = 'edit', resident_id = '' } = useRouteParams('RESIDENT_GROUP_SELECT_SCREEN');
  const create = mode === 'create';
  const { groups, load } = useGroups();
  const { selectedGrps, residentSelectedGrps } = useAppSelector(({ addResident }) => addResident);
  const name = useAppSelector(({ resident }) => residentSelector(resident, resident_id)?.name);
  /** What the user has switched, by its last state. */
  const [switched, setSwitched] = useState<ReadonlyMap<Id, boolean>>(new Map());
  const { busy, cover, close } = useBusy();

  const before =
    (create ? selectedGrps : residentSelectedGrps) ?? groups.filter((one) => create && one.add_new_resident);
  const wasIn = ({ id }: Group) => before.some((group) => sameId(group.id, id));
  const isSelected = (group: Group) => switched.get(group.id) ?? wasIn(group);

  const save = async () => {
    if (create) {
      dispatch(addResidentActions.setSelectedGrps(groups.filter(isSelected)));
      return close();
    }
    if (switched.size) {
      const problem = await cover(change(resident_id, switched));
      if (problem) tellError(problem);
    }
    close();
  };
  const changed = !create && groups.some((group) => isSelected(group) !== wasIn(group));
  useUnsaved(changed);
  const leave = async () => {
    if (!changed || (await askToExit('exitUpdateResident'))) close();
  };

  return {
    title: create ? 'Add Resident' : (name ?? ''),
    groups: sortedByName(groups),
    load,
    isSelected,
    toggle: (group: Group) => setSwitched(new Map(switched).set(group.id, !isSelected(group))),
    loading: busy,
    save: () => void save(),
    leave: () => void leave(),
  };
}
