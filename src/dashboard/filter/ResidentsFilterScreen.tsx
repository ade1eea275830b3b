/*
 * Lets the user tick filter options in a tree and stores the result under `residentDB` in the
 * navigation state. The tree is the configured one, filled up by `completeTree`; each tick goes
 * through `choose` into local state, and `apply` sorts the selection into the stored lists before
 * it leaves the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';

import { createSelectedFilterArr } from '@/core/forms/lists';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { filterSelector } from '@/core/store/user';
import { FilterScreenFrame } from '@/ui/filters/FilterScreenFrame';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

import { choose, completeTree, toSelectedFilters } from './filterTree.logic';

/** The filters of the dashboard. Nothing changes there until they are applied or cleared. */
export function ResidentsFilterScreen() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const config = useAppSelector((state) => filterSelector(state, 'resident_filter_config')) as FilterNode[] | undefined;
  // Without the right to groups this is null, which becomes an empty list below, and
  // `completeTree` then leaves the group categories as configured.
  const groups = useAppSelector(({ group, user }) => (user.roleConfig?.groups === true ? group.groups : null));
  const db = useAppSelector((state) => state.navigation.residentDB);
  const tiles = db?.assistTiles;
  const complete = useMemo(() => completeTree(config ?? [], groups ?? [], tiles ?? []), [config, groups, tiles]);

  // The stored filters are read once, on mounting; later changes in the store don't touch the
  // ticks.
  const [selection, setSelection] = useState<FilterNode[]>(() => createSelectedFilterArr(db?.selectedFilters ?? {}));
  // A new list makes the tree mark anew: options that were dropped along with their category must not stay ticked.
  const [marked, setMarked] = useState({ complete, items: complete });
  // Setting state while rendering ends here after one extra pass, because `complete` is memoized
  // and equals `marked.complete` the next time.
  if (marked.complete !== complete) setMarked({ complete, items: complete });

  const select = (option: FilterNode, wasSelected: boolean, multiselect?: boolean) => {
    const chosen = choose(selection, option, wasSelected, multiselect);
    setSelection(chosen);
    // A tick that doesn't lengthen the selection has replaced something: with two system issues
    // ticked, choosing a status leaves one option, and the copied array makes the tree mark anew.
    // From none to one, nothing was dropped and the list stays.
    if (chosen.length <= selection.length && !wasSelected) setMarked({ complete, items: [...complete] });
  };
  // Clearing comes through here as well: an empty selection is stored as six empty lists.
  const apply = (chosen: FilterNode[]) => {
    dispatch(navigationActions.setResidentDB({ selectedFilters: toSelectedFilters(chosen) }));
    navigation.goBack();
  };
  return (
    <FilterScreenFrame
      items={marked.items}
      selectedItems={selection}
      onSelect={select}
      onClear={() => apply([])}
      onSubmit={() => apply(selection)}
    />
  );
}
