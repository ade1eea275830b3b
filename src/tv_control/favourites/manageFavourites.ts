import { allows } from '@/core/access/allows';
import { dashboardApi } from '@/core/api/dashboardApi';
import { ask } from '@/core/dialogs/ask';
import { tellError } from '@/core/dialogs/tell';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { type FavouriteKind, favouriteRoutes, kinds } from './contexts.logic';
import { loadIds } from './loadFavourites';
import type { Scope } from './scope';

const { setCommunityFavorites } = navigationActions;

/** Only who may set the community's provider is asked to. */
async function lacksProvider(communityId: string) {
  if (!allows({ role: 'facility_settings' }, getState().user)) return false;
  const answer = await dashboardApi.facilityDetails(communityId);
  return answer.ok && answer.data.lineup === '';
}

/** What is chosen there replaces all favourites, so the list begins with the ones that there are now. */
async function takeAlong(scope: Scope, kind: FavouriteKind) {
  const ids = await loadIds(scope, kind);
  if (ids.ok)
    dispatch(setCommunityFavorites(kind === 'App' ? { selectedApp: ids.data } : { selectedChannel: ids.data }));
  return ids.ok;
}

/** Opens the list to choose favourites from. */
export async function manageFavourites(scope: Scope, kind: FavouriteKind) {
  const { ctx, params, communityId } = scope;
  const routes = favouriteRoutes[ctx];
  const isHere = rememberPlace();
  const [taken, withoutProvider] = await Promise.all([
    takeAlong(scope, kind),
    kind === 'Channel' && routes.provider ? lacksProvider(communityId) : false,
  ]);
  if (!isHere()) return;
  if (!taken) return tellError(`The ${kinds[kind]} can’t be loaded. Please try again.`);
  const type = kind === 'Channel' ? 'tv_channel' : 'roku_channel';
  if (withoutProvider && routes.provider) {
    const { provider } = routes;
    void ask({
      id: 'noTvServiceProv',
      version: 2,
      heading: 'TV Service Provider Required',
      body: ['A TV Service Provider must be selected for this community before you can manage Community Favorites.'],
      submitTxt: 'Select TV Service Provider',
      cancelTxt: 'Cancel',
    }).then((answer) => answer && navigateTo(provider, { type, ctx }));
  } else if (routes[kind]) {
    navigateTo(routes[kind], { ...params, type, ctx });
  }
}
