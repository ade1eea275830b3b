import type { LinkedResident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import type { RouteKey } from '@/core/routes/routeNames';

/** "intro" and "edit": a usage mode that needs favourites is being chosen. */
export type FavouritesContext = 'community' | 'resident' | 'apartment' | 'intro' | 'edit';
export type FavouriteKind = 'Channel' | 'App';

export const kinds = { Channel: 'TV Favorites', App: 'Roku Favorites' } as const;

interface Routes {
  overview: RouteKey;
  Channel: RouteKey;
  /** No apps are chosen along with a usage mode, and no provider. */
  App?: RouteKey;
  provider?: RouteKey;
}

const ofMode: Routes = { overview: 'USAGE_MODE_FAVORITE_SCREEN', Channel: 'RESIDENT_CREATE_FAVORITE_TV_SELECT_SCREEN' };
export const favouriteRoutes: Record<FavouritesContext, Routes> = {
  community: {
    overview: 'COMMUNITY_FAVORITE_SCREEN',
    Channel: 'COMMUNITY_CREATE_FAVORITE_TV_SELECT_SCREEN',
    App: 'COMMUNITY_CREATE_FAVORITE_APP_SELECT_SCREEN',
    provider: 'COMMUNITY_SERVICE_PROVIDER_SCREEN',
  },
  resident: {
    overview: 'RESIDENT_FAVORITE_SCREEN',
    Channel: 'RESIDENT_CREATE_FAVORITE_TV_SELECT_SCREEN',
    App: 'RESIDENT_CREATE_FAVORITE_APP_SELECT_SCREEN',
    provider: 'RESIDENT_SERVICE_PROVIDER_SCREEN',
  },
  apartment: {
    overview: 'APARTMENT_FAVORITE_SCREEN',
    Channel: 'APARTMENT_CREATE_FAVORITE_TV_SELECT_SCREEN',
    App: 'APARTMENT_CREATE_FAVORITE_APP_SELECT_SCREEN',
    provider: 'APARTMENT_SERVICE_PROVIDER_SCREEN',
  },
  intro: ofMode,
  edit: ofMode,
};

export const isContext = (ctx: unknown): ctx is FavouritesContext => Object.hasOwn(favouriteRoutes, String(ctx));

interface Subject {
  ctx: FavouritesContext;
  resident?: LinkedResident;
  room?: Pick<Room, 'number' | 'display_name'> | null;
}

/** The header of the overview, or of the list that a kind is chosen from. */
export function titleOf({ ctx, resident, room }: Subject, kind?: FavouriteKind) {
  if (ctx === 'intro') return '';
  if (ctx === 'apartment') return room?.number || room?.display_name || '';
  const what = kind && ctx !== 'edit' ? kinds[kind] : 'Favorites';
  return ctx === 'community' ? `Community ${what}` : `${resident?.name ?? ''}’s ${what}`;
}
