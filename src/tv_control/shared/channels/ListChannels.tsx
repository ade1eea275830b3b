/*
 * Lists the channels an owner can watch, filtered by a search text, and reports the one pressed.
 * `useChannelPages` loads them page by page, `channelToPick` turns each into the tile that
 * `TileList` expects, and reaching the end of the list asks for more. `ChannelRow` gets the
 * channel back out of the tile, so the caller receives the record and not the tile.
 */
import { type ReactElement, useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';

import type { FavouriteOwner } from '@/core/api/favouriteApi';
import type { favChannel } from '@/core/records/favourites';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { FavCard, SMALL_ROW } from '../favourites/FavLabelLinkField';
import { channelToPick, type favTile } from '../favourites/tiles.logic';
import { TileList } from './TileList';
import { useChannelPages } from './useChannelPages';

interface Props {
  owner: FavouriteOwner;
  searchTxt: string;
  /** Scrolls with the list. */
  ListHeaderComponent?: ReactElement;
  /**
   * Best kept stable by the caller, for example with `useCallback`: a new function on each render
   * also makes a new `renderTile`.
   */
  onItemPress: (channel: favChannel) => void;
}

/** Picks one of the channels that a resident or a community can watch. */
export function ListChannels({ owner, searchTxt, ListHeaderComponent, onItemPress }: Props) {
  const { channels, load, loadingMore, more } = useChannelPages(owner, searchTxt);
  // Mapped again only when `channels` changes, so the tiles keep their identity across other
  // renders.
  const tiles = useMemo(() => channels.map(channelToPick), [channels]);
  // The cast is not checked at run time: it relies on `channelToPick` putting a channel into
  // `Obj`.
  const renderTile = useCallback(
    (tile: favTile) => <ChannelRow channel={tile.Obj as favChannel} onPress={onItemPress} />,
    [onItemPress],
  );
  return (
    <TileList
      tiles={tiles}
      renderTile={renderTile}
      header={ListHeaderComponent}
      empty={<LoadState load={load} failed="The channels can’t be loaded." empty="No TV Channels available" />}
      onEnd={more}
      loadingMore={loadingMore}
    />
  );
}

function ChannelRow({ channel, onPress }: { channel: favChannel; onPress: (channel: favChannel) => void }) {
  // `||` also passes over empty strings. Number 7 with an empty full name and the call letters
  // "ABCD" gives "7 - ABCD"; with neither name it gives "7 - ".
  const name = `${channel.channel_number} - ${channel.full_name || channel.call_letters || ''}`;
  return (
    <MirunPressable accessibilityLabel={`${name}, Select`} style={styles.row} onPress={() => onPress(channel)}>
      <FavCard image={channel.images?.[0]?.url} />
      <MirunText numberOfLines={2} style={[textStyles.body, styles.name]}>
        {name}
      </MirunText>
      <MirunText style={textStyles.link}>Select</MirunText>
    </MirunPressable>
  );
}

/**
 * The row's height is fixed, so `name` takes the width left over and is cut after two lines.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: SMALL_ROW + 10,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
  },
  name: { flex: 1, paddingRight: 8 },
});
