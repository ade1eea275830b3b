import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { Fragment } from 'react';

import { useSearchKey } from '../frames/search';

/** Else small rows come two at a time, and the list measures after each. */
const drawAtOnce = { initialDrawBatchSize: 12 };

/** Draws only the rows in sight, which are small. Each search on the screen begins at its top. */
export function LongList<Row>({ renderItem, ...props }: FlashListProps<Row>) {
  const search = useSearchKey(props.ListHeaderComponent);
  return (
    <FlashList
      key={search}
      overrideProps={drawAtOnce}
      keyboardShouldPersistTaps="handled"
      // The list draws other rows in place of those that were scrolled away: the focus must not pass to one of them.
      renderItem={(row) => <Fragment key={props.keyExtractor?.(row.item, row.index)}>{renderItem?.(row)}</Fragment>}
      {...props}
    />
  );
}
