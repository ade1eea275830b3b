/*
 * Loads the reminders or wellness checks of a tab and gives back those its filter lets through.
 * The whole list is kept in the store, where a frequency can be applied directly; a group needs an
 * answer of its own from the server. The returned `load` belongs to whichever of the two is shown.
 */
import { useMemo } from 'react';

import { groupsApi } from '@/core/api/groupsApi';
import { reminderApi } from '@/core/api/reminderApi';
import { selectedCommunity } from '@/core/api/request';
import { useAnswer, useAnswerAbout } from '@/core/http/useAnswer';
import { sameId } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { groupActions } from '@/core/store/group';
import { reminderActions } from '@/core/store/reminder';

import { useReminderList } from '../shared/useReminderList';
import { choiceOf, groupIn, narrowed } from './filter.logic';
import type { Tab } from './tabs';

/** For the audience screens and the filter. */
const loadGroups = async () => {
  const community = selectedCommunity();
  const answer = await groupsApi.listGroups();
  // An answer for a community that was left meanwhile is not stored, but still returned.
  if (answer.ok && community === selectedCommunity()) {
    const { groups } = answer.data;
    const careSettings = groups.filter(({ care_setting }) => care_setting);
    dispatch(groupActions.setGroups(groups));
    dispatch(reminderActions.setCareSettings(careSettings.map(({ id, name = '' }) => ({ id, name }))));
  }
  return answer;
};

/** The reminders or wellness checks of the community, as far as the filter lets them through. */
export function useCommunityReminders({ list, setList, filter, request }: Tab) {
  const community = useAppSelector(({ user }) => user.selectedCommunityId);
  const all = useAppSelector(({ reminder }) => reminder[list]);
  const load = useReminderList({
    request: () => reminderApi.listReminders(false, request),
    store: (reminders) => dispatch(setList(reminders)),
    listed: all,
    isCurrent: () => community === selectedCommunity(),
  });
  useAnswer(loadGroups);

  const chosen = useAppSelector(({ navigation }) => choiceOf(navigation[filter], community));
  const group = groupIn(chosen);
  // Without a group this answers with an empty list and asks the server nothing.
  const ofGroup = useAnswerAbout(
    group ?? '',
    async () =>
      group
        ? reminderApi.listReminderGroups({ group_id: group, reminder_type: request })
        : { ok: true as const, data: { reminders: [] } },
    all.length,
  );
  // If the group's answer has 12 and 13 and the store only 12, the store's 12 and the server's 13
  // are shown. Until the answer is there, the list is empty.
  const reminders = useMemo(() => {
    if (!group) return narrowed(all, chosen);
    // The store has what was changed here since.
    return (ofGroup.data?.reminders ?? []).map((one) => all.find(({ id }) => sameId(id, one.id)) ?? one);
  }, [all, chosen, group, ofGroup.data]);
  return { reminders, filtered: chosen !== undefined, load: group ? ofGroup : load };
}
