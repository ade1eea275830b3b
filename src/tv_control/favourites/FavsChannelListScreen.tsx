import { useMemo, useState } from 'react';

import { tellError } from '@/core/dialogs/tell';
import { getState } from '@/core/store/access';
import { useDebounce } from '@/core/time/useDebounce';
import { Screen } from '@/ui/frames/Screen';

import { useChannelPages } from '../shared/channels/useChannelPages';
import { FavouritePicker } from './FavouritePicker';
import { channelRows } from './picker.logic';
import { type Scope, useScope } from './scope';

const texts = { failed: 'The channels can’t be loaded.', empty: 'No TV Channels available' };

/** Which channels somebody has as favourites. */
export function FavsChannelListScreen() {
  const scope = useScope();
  return scope ? <ChannelPicker scope={scope} /> : <Screen dark goBack />;
}

function ChannelPicker({ scope }: { scope: Scope }) {
  const [start] = useState(() => getState().navigation.communityFavorites?.selectedChannel ?? []);
  const [search, setSearch] = useState('');
  const query = useDebounce(search);
  const { channels, load, loadingMore, more } = useChannelPages(scope.owner, query, (error) =>
    tellError(error || 'Error in Getting Eligible Favorites'),
  );
  // A scope without any channel has none to choose, whatever its favourites were.
  const tiles = useMemo(
    () => (channels.length ? channelRows(channels, query ? [] : start) : []),
    [channels, query, start],
  );
  return (
    <FavouritePicker
      scope={scope}
      kind="Channel"
      start={start}
      tiles={tiles}
      load={load}
      texts={texts}
      search={search}
      onSearch={setSearch}
      onEnd={more}
      loadingMore={loadingMore}
    />
  );
}
