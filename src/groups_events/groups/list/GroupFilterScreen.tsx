import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { filterSelector } from '@/core/store/user';
import { FilterScreenFrame } from '@/ui/filters/FilterScreenFrame';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

import { everything, UNREAD } from './list.logic';

const ALL = everything[0]!.id;

/** Narrows the list to the groups whose chat has unread messages. */
export function GroupFilterScreen() {
  const navigation = useNavigation();
  const config = useAppSelector((state) => filterSelector(state, 'group_filter_config')) as FilterNode[] | undefined;
  const stored = useAppSelector(({ navigation: tasks }) => tasks.groups);
  const [chosen, setChosen] = useState(() => stored?.filtersSelected ?? stored?.selectedFilter ?? everything);

  const apply = ([choice = everything[0]!]: readonly FilterNode[]) => {
    if (choice.category === UNREAD || choice.category === ALL)
      dispatch(
        navigationActions.setGroups({
          selectedFilter: [{ id: choice.category, name: String(choice.category) }],
          filtersSelected: [choice],
        }),
      );
    navigation.goBack();
  };
  return (
    <FilterScreenFrame
      items={config ?? everything}
      selectedItems={chosen}
      onSelect={(option, wasSelected) => setChosen(wasSelected ? [] : [option])}
      onClear={() => apply([])}
      onSubmit={() => apply(chosen)}
    />
  );
}
