import type { ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { LongList } from '@/ui/lists/LongList';
import { colors } from '@/ui/theme/colors';

import type { favTile } from '../favourites/tiles.logic';

interface Props {
  tiles: readonly favTile[];
  renderTile: (tile: favTile) => ReactElement;
  /** Scrolls with the list. */
  header?: ReactElement;
  /** Where nothing is to be listed. */
  empty?: ReactElement;
  onEnd?: () => void;
  loadingMore?: boolean;
}

/** A long list of channels or apps, which draws only those in sight. Its screen has no scroll view of its own. */
export function TileList({ tiles, renderTile, header, empty, onEnd, loadingMore = false }: Props) {
  return (
    <LongList
      data={tiles}
      extraData={renderTile}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => renderTile(item)}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={
        loadingMore ? (
          <View style={styles.footer}>
            <ActivityIndicator size={24} color={colors.winter_green_5} accessibilityLabel="Loading" />
          </View>
        ) : null
      }
      onEndReached={onEnd}
      onEndReachedThreshold={0.4}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  content: { paddingTop: 16 },
  footer: { height: 44, justifyContent: 'center' },
});
