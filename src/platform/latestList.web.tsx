import { memo, type ReactElement, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import type { LatestListProps } from './latestList.types';

/** So near to the top the next part is asked for. */
const NEAR = 400;

interface RowProps<Item> {
  item: Item;
  renderItem: (item: Item) => ReactElement;
}
const Row = memo(function Row({ item, renderItem }: RowProps<unknown>) {
  return <View style={styles.row}>{renderItem(item)}</View>;
}) as <Item>(props: RowProps<Item>) => ReactElement;

/** The browser counts the scrolling of a reversed column from its end, and so keeps the place by itself. */
export function LatestList<Item>({ ref, items, keyOf, renderItem, top, onTop }: LatestListProps<Item>): ReactElement {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({ toEnd: () => view.current?.scrollTo({ y: 0, animated: true }) }), []);

  const look = () => {
    const box = view.current?.getScrollableNode() as HTMLElement | undefined;
    if (box && box.scrollHeight - box.clientHeight + box.scrollTop < NEAR) onTop();
  };
  // A first part that doesn't fill the window can't be scrolled.
  useEffect(look);
  return (
    <ScrollView
      ref={view}
      style={styles.list}
      contentContainerStyle={styles.content}
      onScroll={look}
      scrollEventThrottle={50}
    >
      {top}
      {items.map((item) => (
        <Row key={keyOf(item)} item={item} renderItem={renderItem} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: 'column-reverse' },
  content: { width: '100%', maxWidth: 832, alignSelf: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  // Rows out of sight cost nothing.
  row: { contentVisibility: 'auto', containIntrinsicSize: 'auto 90px' } as ViewStyle,
});
