import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { useContext } from 'react';

import { SearchContext } from '../frames/search';

/** Else small rows come two at a time, and the list measures after each. */
const drawAtOnce = { initialDrawBatchSize: 12 };

/** Draws only the rows in sight, which are small. Each search on the screen begins at its top. */
export function LongList<Row>(props: FlashListProps<Row>) {
  const [search] = useContext(SearchContext);
  return (
    <FlashList
      // Where the search box scrolls with the rows, the top is in sight, and a new list would take the focus away.
      key={props.ListHeaderComponent ? undefined : search}
      overrideProps={drawAtOnce}
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}
