import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { groupsApi } from '@/core/api/groupsApi';
import { residentApi } from '@/core/api/residentApi';
import { ask } from '@/core/dialogs/ask';
import { tellError } from '@/core/dialogs/tell';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { addResidentActions } from '@/core/store/addResident';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

import { useGroups } from '../shared/communityLists';
import { loadResidentGroups } from './useResidentGroups';

/** Changes the memberships; afterwards the groups are read again, and whether they are as chosen is told. */
async function change(residentId: Id, switched: ReadonlyMap<Id, boolean>) {
  const entries = [...switched];
  const removed = entries.filter(([, on]) => !on).map(([id]) => id);
  const added = entries.filter(([, on]) => on).map(([id]) => id);
  await Promise.all(removed.map((id) => groupsApi.removeGroupMember(id, residentId)));
  if (added.length) await residentApi.addResidentToGrps({ resident_id: residentId, group_id: added.join(',') });
  const now = await loadResidentGroups(residentId);
  const isMember = (id: Id) => now.ok && now.data.groups.some((group) => sameId(group.id, id));
  return now.ok && entries.every(([id, on]) => isMember(id) === on);
}

export function useGroupSelect() {
  const { mode = 'edit', resident_id = '' } = useRouteParams('RESIDENT_GROUP_SELECT_SCREEN');
  const create = mode === 'create';
  const navigation = useNavigation();
  const { groups, load } = useGroups();
  const { selectedGrps, residentSelectedGrps } = useAppSelector(({ addResident }) => addResident);
  const name = useAppSelector(({ resident }) => residentSelector(resident, resident_id)?.name);
  /** What the user has switched, by its last state. */
  const [switched, setSwitched] = useState<ReadonlyMap<Id, boolean>>(new Map());
  const [loading, setLoading] = useState(false);

  const before =
    (create ? selectedGrps : residentSelectedGrps) ?? groups.filter((one) => create && one.add_new_resident);
  const wasIn = ({ id }: Group) => before.some((group) => sameId(group.id, id));
  const isSelected = (group: Group) => switched.get(group.id) ?? wasIn(group);

  const close = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  const save = async () => {
    if (create) {
      dispatch(addResidentActions.setSelectedGrps(groups.filter(isSelected)));
      return close();
    }
    if (switched.size) {
      setLoading(true);
      const done = await change(resident_id, switched);
      setLoading(false);
      if (!done) tellError('Not all groups could be changed. Please look at them again.');
    }
    close();
  };
  const leave = async () => {
    const changed = !create && groups.some((group) => isSelected(group) !== wasIn(group));
    const exit =
      !changed ||
      (await ask({
        version: 2,
        id: 'exitUpdateResident',
        heading: 'Exit without saving?',
        body: ["The changes you've made will be lost."],
        submitTxt: 'Exit',
        cancelTxt: 'Cancel',
      }));
    if (exit) close();
  };

  return {
    title: create ? 'Add Resident' : (name ?? ''),
    groups: [...groups].sort((a, b) => ((a.name ?? '').toLowerCase() < (b.name ?? '').toLowerCase() ? -1 : 1)),
    load,
    isSelected,
    toggle: (group: Group) => setSwitched(new Map(switched).set(group.id, !isSelected(group))),
    loading,
    save: () => void save(),
    leave: () => void leave(),
  };
}
