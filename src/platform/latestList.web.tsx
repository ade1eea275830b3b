import { memo, type ReactElement, useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import { type LatestListProps, NEAR_END } from './latestList.types';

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
  const start = useRef<View>(null);
  useImperativeHandle(ref, () => ({ toEnd: () => view.current?.scrollTo({ y: 0, animated: false }) }), []);

  const last = items.at(-1);
  const newestKey = last && keyOf(last);
  const offset = useRef(0);
  useLayoutEffect(() => {
    if (offset.current > -NEAR_END) view.current?.scrollTo({ y: 0, animated: false });
  }, [newestKey]);

  const newest = useRef(onTop);
  useEffect(() => {
    newest.current = onTop;
  });
  useEffect(() => {
    const root = view.current?.getScrollableNode() as HTMLElement;
    const observer = new IntersectionObserver(([seen]) => seen?.isIntersecting && newest.current(), {
      root,
      rootMargin: '400px 0px 0px',
    });
    observer.observe(start.current as unknown as HTMLElement);
    return () => observer.disconnect();
    // It reports once: looked at anew when there are more, it tells whether they fill the window.
  }, [items]);
  return (
    <ScrollView
      ref={view}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
      }}
      scrollEventThrottle={16}
      style={styles.list}
      contentContainerStyle={styles.content}
      testID="chatList"
    >
      <View ref={start} />
      {top}
      {items.map((item) => (
        <Row key={keyOf(item)} item={item} renderItem={renderItem} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // A thousand rows must not have the whole page laid out anew.
  list: { flexDirection: 'column-reverse', contain: 'strict' } as ViewStyle,
  content: {
    display: 'block' as 'flex',
    width: '100%',
    maxWidth: 832,
    alignSelf: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  // Rows out of sight cost nothing.
  row: { contentVisibility: 'auto', containIntrinsicSize: 'auto 90px' } as ViewStyle,
});
