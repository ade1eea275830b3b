import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';

import { createSelectedFilterArr } from '@/core/forms/lists';
import type { AssistTile } from '@/core/records/assist';
import type { ListItem } from '@/core/records/lists';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { filterSelector } from '@/core/store/user';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MultiSelect } from '@/ui/lists/MultiSelect';
import type { SelectNode } from '@/ui/lists/multiSelect.logic';

import { choose, completeTree, toSelectedFilters } from './filterTree.logic';

/** The filters of the dashboard. Nothing changes there until they are applied or cleared. */
export function ResidentsFilterScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const tree = useAppSelector((state) => filterSelector(state, 'resident_filter_config')) as SelectNode[] | undefined;
  const groups = useAppSelector(({ group, user }) => (user.roleConfig?.groups === true ? group.groups : null));
  const db = useAppSelector((state) => state.navigation.residentDB);
  const tiles = db?.assistTiles as AssistTile[] | undefined;
  const items = useMemo(() => completeTree(tree ?? [], groups ?? [], tiles ?? []), [tree, groups, tiles]);
  const [selection, setSelection] = useState<ListItem[]>(() => createSelectedFilterArr(db?.selectedFilters ?? {}));

  const apply = (chosen: ListItem[]) => {
    dispatch(navigationActions.setResidentDB({ selectedFilters: toSelectedFilters(chosen) }));
    navigation.goBack();
  };
  return (
    <Screen headerTitle="Filter">
      <PageColumn>
        <MultiSelect
          items={items}
          selectedItems={selection}
          onSelect={(option, wasSelected, multiselect) => setSelection(choose(selection, option, wasSelected, multiselect))}
          onClear={() => apply([])}
          onSubmit={() => apply(selection)}
        />
      </PageColumn>
    </Screen>
  );
}
