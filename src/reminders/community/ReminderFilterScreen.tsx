/*
 * Lets one option be picked and stores it as the filter of the tab that opened the screen. The
 * pick stays in local state until it is submitted, whereas clearing stores the `cleared` filter at
 * once. Both ways end in `store`, which goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import type { ReminderFilterTask } from '@/core/store/tasks';
import { filterSelector } from '@/core/store/user';
import { FilterScreenFrame } from '@/ui/filters/FilterScreenFrame';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

import { cleared, storedChoice, treeOf } from './filter.logic';

/** Narrows a list to what comes daily or weekly, or to what one group gets. */
export function ReminderFilterScreen() {
  const { activeTab } = useRouteParams('REMINDER_FILTER_SCREEN');
  const navigation = useNavigation();
  const community = useAppSelector(({ user }) => user.selectedCommunityId);
  const ofReminders = activeTab === 'reminders';
  const stored = useAppSelector(({ navigation: tasks }) => tasks[ofReminders ? 'reminderFilter' : 'wellnessFilter']);
  const config = useAppSelector((state) => filterSelector(state, 'reminder_filter_config'));
  const groups = useAppSelector(({ group }) => group.groups);
  // Built once on opening, so groups that arrive later do not move the options.
  const [tree] = useState(() => treeOf(config as FilterNode[] | undefined, groups));
  // `filtersSelected` comes first because `selectedFilter` may hold just a summary of the category
  // instead of the option picked.
  const [chosen, setChosen] = useState(() => stored?.filtersSelected ?? stored?.selectedFilter ?? []);

  const store = (choice: ReminderFilterTask | undefined) => {
    // A choice that cannot be stored leaves the old filter in place.
    if (choice) dispatch(navigationActions[ofReminders ? 'setReminderFilter' : 'setWellnessFilter'](choice));
    navigation.goBack();
  };
  // Pressing the chosen option again empties the choice; submitting that stores the default.
  return (
    <FilterScreenFrame
      items={tree}
      selectedItems={chosen}
      onSelect={(option, wasSelected) => setChosen(wasSelected ? [] : [option])}
      onClear={() => store(cleared)}
      onSubmit={() => store(storedChoice(chosen[0], community))}
    />
  );
}
