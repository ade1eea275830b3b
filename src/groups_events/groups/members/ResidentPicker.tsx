import type { ReactNode } from 'react';

import { FilterAndSortV2 } from '@/ui/filters/FilterAndSortV2';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { type Use, uses } from './picker.logic';
import { CTX, type useResidents } from './useResidents';

interface Props {
  use: Use;
  list: ReturnType<typeof useResidents>;
  empty: string;
  /** Between the tools and the list. */
  above?: ReactNode;
  button: string;
  saving?: boolean;
  onDone: () => void;
  children: ReactNode;
}

/** The page around a list of residents: search, order, and the button that takes the choice over. */
export function ResidentPicker({ use, list, empty, above, button, saving, onDone, children }: Props) {
  const { rows, load, order, search, setSearch } = list;
  return (
    <Screen
      dark
      headerTitle={use === 'group' ? 'Residents' : 'Manage Community'}
      loading={saving}
      buttons={rows.length ? <MirunButton title={button} onPress={onDone} /> : null}
    >
      <PageColumn>
        <FilterAndSortV2
          showSearchBar
          searchVal={search}
          onChange={setSearch}
          onPress={() => setSearch('')}
          showSort
          items={uses[use].orders}
          id={order}
          ctx={CTX}
        />
        {above}
        {rows.length ? children : <LoadState load={load} failed="The residents can’t be loaded." empty={empty} />}
      </PageColumn>
    </Screen>
  );
}
