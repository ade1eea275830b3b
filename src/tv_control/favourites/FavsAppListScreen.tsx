import { useMemo, useState } from 'react';

import { favouriteApi } from '@/core/api/favouriteApi';
import { useAnswer } from '@/core/http/useAnswer';
import { getState } from '@/core/store/access';
import { useDebounce } from '@/core/time/useDebounce';
import { Screen } from '@/ui/frames/Screen';

import { appToPick } from '../shared/favourites/tiles.logic';
import { FavouritePicker } from './FavouritePicker';
import { beginningWith } from './picker.logic';
import { type Scope, useScope } from './scope';

const texts = { failed: 'The Roku Channels can’t be loaded.', empty: 'No Roku Channels Available' };

/** Which apps of a Roku somebody has as favourites. */
export function FavsAppListScreen() {
  const scope = useScope();
  return scope ? <AppPicker scope={scope} /> : <Screen dark goBack />;
}

function AppPicker({ scope }: { scope: Scope }) {
  const [start] = useState(() => getState().navigation.communityFavorites?.selectedApp ?? []);
  const [search, setSearch] = useState('');
  const query = useDebounce(search);
  const catalogue = useAnswer(() => favouriteApi.listRokuChannels({ facility_id: scope.communityId }));
  const all = useMemo(() => catalogue.data?.map(appToPick) ?? [], [catalogue.data]);
  return (
    <FavouritePicker
      scope={scope}
      kind="App"
      start={start}
      tiles={useMemo(() => beginningWith(all, query), [all, query])}
      load={catalogue}
      texts={texts}
      search={search}
      onSearch={setSearch}
    />
  );
}
