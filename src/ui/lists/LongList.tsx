import { FlashList, type FlashListProps } from '@shopify/flash-list';

import { useSearchKey } from '../frames/search';

/** Else small rows come two at a time, and the list measures after each. */
const drawAtOnce = { initialDrawBatchSize: 12 };

/** Draws only the rows in sight, which are small. Each search on the screen begins at its top. */
export function LongList<Row>(props: FlashListProps<Row>) {
  const key = useSearchKey(props.ListHeaderComponent);
  return <FlashList key={key} overrideProps={drawAtOnce} keyboardShouldPersistTaps="handled" {...props} />;
}
