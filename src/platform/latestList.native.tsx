import { type ReactElement, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';

import { type LatestListProps, NEAR_END } from './latestList.types';

/** Without a connection the refreshing itself may take long. */
const SHOWN = 500;

const reading = { minIndexForVisible: 0 };
/** From wherever it is. */
const following = { ...reading, autoscrollToTopThreshold: 1_000_000 };

/** Phones draw it upside down, newest first, and so open it at the end without a jump. */
export function LatestList<Item>(props: LatestListProps<Item>): ReactElement {
  const { ref, items, keyOf, renderItem, top, onTop, onRefresh } = props;
  const view = useRef<FlatList<Item>>(null);
  // Only a finger ends it. What comes while the list still moves to its end would find it too far up.
  const [follows, setFollows] = useState(true);
  const leave = () => setFollows(false);
  const settle = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (nativeEvent.contentOffset.y <= NEAR_END) setFollows(true);
  };
  useImperativeHandle(
    ref,
    () => ({
      toEnd() {
        setFollows(true);
        view.current?.scrollToOffset({ offset: 0, animated: false });
      },
    }),
    [],
  );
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
      maintainVisibleContentPosition={follows ? following : reading}
      onScrollBeginDrag={leave}
      onScrollEndDrag={settle}
      onMomentumScrollBegin={leave}
      onMomentumScrollEnd={settle}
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
