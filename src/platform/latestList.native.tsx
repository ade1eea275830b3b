import { type ReactElement, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { LatestListProps } from './latestList.types';

/** Without a connection the refreshing itself may take long. */
const SHOWN = 500;

/** Phones draw it upside down, newest first, and so open it at the end without a jump. */
export function LatestList<Item>(props: LatestListProps<Item>): ReactElement {
  const { ref, items, keyOf, renderItem, top, onTop, onRefresh } = props;
  const view = useRef<FlatList<Item>>(null);
  useImperativeHandle(ref, () => ({ toEnd: () => view.current?.scrollToOffset({ offset: 0, animated: false }) }), []);
  const newestFirst = useMemo(() => [...items].reverse(), [items]);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    onRefresh();
    setTimeout(() => setRefreshing(false), SHOWN);
  };
  return (
    <FlatList
      ref={view}
      inverted
      data={newestFirst}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderItem(item)}
      ListFooterComponent={<View>{top}</View>}
      onEndReached={onTop}
      refreshing={refreshing}
      onRefresh={refresh}
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 100 }}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { width: '100%', maxWidth: 832, alignSelf: 'center', paddingHorizontal: 16, paddingVertical: 8 },
});
