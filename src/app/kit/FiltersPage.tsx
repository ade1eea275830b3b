/*
 * Shows the filter bars, the filter tree and the lists to choose from, each fed with fixed data.
 * The first bar keeps its search text in the page, and the tree gets a fixed selection to begin
 * with. The lists built on MultiListScreenV2 share one choice held in the page, so a pick in one
 * of them is passed to the others too.
 */
import { useState } from 'react';

import { FilterAndSortV2 } from '@/ui/filters/FilterAndSortV2';
import { MultiSelect } from '@/ui/filters/MultiSelect';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';
import { DetailListView } from '@/ui/lists/DetailListView';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

/**
 * Ids are positions, so the bar that is given id 1 refers to Date Opened.
 */
const orders = ['Last Updated', 'Date Opened', 'Resident'].map((name, id) => ({ id, name }));
/**
 * Covers several shapes of node: a plain group, a group with multiselect and sticky whose child
 * Repair has children of its own, and a top-level entry without children. The id meal and the
 * group id requests are repeated in chosenAtStart, so rename them in both places.
 */
const tree: FilterNode[] = [
  {
    id: 'status',
    name: 'Status',
    children: [
      { id: 'open', name: 'Open' },
      { id: 'late', name: 'Overdue' },
    ],
  },
  {
    id: 'requests',
    name: 'Assist Requests',
    multiselect: true,
    sticky: true,
    children: [
      { id: 'meal', name: 'Meal' },
      {
        id: 'repair',
        name: 'Repair',
        children: [
          { id: 'light', name: 'Light' },
          { id: 'tap', name: 'Tap' },
        ],
      },
    ],
  },
  { id: 'mine', name: 'Assigned to Me' },
];
/**
 * The category is the id of the top-level group that holds the chosen node.
 */
const chosenAtStart: FilterNode[] = [{ id: 'meal', category: 'requests' }];
const reasons = [
  { id: 1, name: 'Saw the resident' },
  { id: 2, name: 'Spoke on the phone', subName: 'Today' },
  { id: 3, name: 'Other' },
];
/**
 * Ids run from 0 to 4999 while names count from 1, so the choice of id 1 at the start means
 * Resident 2 here and Saw the resident among the reasons.
 */
const residents = Array.from({ length: 5000 }, (_, id) => ({ id, name: `Resident ${id + 1}` }));
const events = [
  { id: 1, name: 'Bingo' },
  { id: 2, name: 'Garden Walk' },
];

/**
 * Declared outside the page so that it stays the same component from render to render. Made
 * inside, it would be a new type each time, and React would tear down and rebuild the rows.
 */
const EventRow = ({ data }: { data: { name: string } }) => (
  <MirunText style={[textStyles.body, { paddingVertical: 20 }]}>{data.name}</MirunText>
);

export function FiltersPage() {
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<{ id: string | number }[]>([{ id: 1 }]);
  // Replaces the choice instead of adding to it, so the check box lists hold one row at a time as
  // well. Picking Resident 8 stores id 7, which none of the reasons has.
  const pick = (id: string | number) => setChosen([{ id }]);
  // Spread before the other props so that those can override it: the long list passes its own
  // items in place of the reasons. The as const keeps 'new' a literal type.
  const list = { items: reasons, selectedItems: chosen, OnFilterSelect: pick, layout: 'new' } as const;
  return (
    <>
      <Sample title="Bars over lists">
        <FilterAndSortV2
          ctx="kit"
          showSearchBar
          showFilter
          searchVal={search}
          onChange={setSearch}
          onPress={() => setSearch('')}
        />
        <FilterAndSortV2 ctx="kit" showSort showFilter filterActive filteredItemsCount={3} items={orders} />
        <FilterAndSortV2 ctx="kit" showSort disableShadow items={orders} id={1} sortByText="Show from: " />
      </Sample>
      <Sample title="Filter tree">
        <MultiSelect items={tree} selectedItems={chosenAtStart} />
      </Sample>
      <Sample title="Check boxes">
        <MultiListScreenV2
          {...list}
          title="Reason"
          type="checkbox-item"
          hideItemSeperator
          onSubmit={() => setChosen([])}
        />
      </Sample>
      <Sample title="Radio buttons">
        <MultiListScreenV2 {...list} type="radio-item" hideItemSeperator />
      </Sample>
      <Sample title="Plain rows">
        <MultiListScreenV2 {...list} topLineSeperator bottomLineSeperator dark disabledItems={[{ id: 3 }]} />
      </Sample>
      <Sample title="5,000 rows in a page that scrolls">
        <MultiListScreenV2 {...list} items={residents} type="checkbox-item" hideItemSeperator />
      </Sample>
      <Sample title="Rows of an area">
        <DetailListView type="events" title="Events" Row={EventRow} data={events} />
        <DetailListView type="events" Row={EventRow} data={[]} />
      </Sample>
    </>
  );
}
