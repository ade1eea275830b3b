import type { Id } from '@/core/records/common';
import type { UsageMode } from '@/core/records/residents';

interface Favourites {
  ctx: 'community' | 'resident' | 'apartment' | 'intro' | 'edit';
  type?: 'tv_channel' | 'roku_channel';
  /** Whose usage mode is chosen along with the favourites, and which. */
  resident_id?: Id;
  usage_mode?: UsageMode;
  /** Whose screens are open: an apartment or a community space. */
  room_id?: Id;
}
/** Opened from the favourites, or from the administration of the community ("facilityPref"). */
type Provider = Omit<Favourites, 'ctx'> & { ctx: Favourites['ctx'] | 'facilityPref' };

declare module '@/core/routes/navigateTo' {
  interface RouteParams {
    /** Also asks what went wrong. */
    VANTIX_FEEDBACK_SCREEN: { showReasons?: boolean };
    COMMUNITY_FAVORITE_SCREEN: Favourites;
    RESIDENT_FAVORITE_SCREEN: Favourites;
    APARTMENT_FAVORITE_SCREEN: Favourites;
    USAGE_MODE_FAVORITE_SCREEN: Favourites;
    COMMUNITY_CREATE_FAVORITE_TV_SELECT_SCREEN: Favourites;
    RESIDENT_CREATE_FAVORITE_TV_SELECT_SCREEN: Favourites;
    APARTMENT_CREATE_FAVORITE_TV_SELECT_SCREEN: Favourites;
    COMMUNITY_CREATE_FAVORITE_APP_SELECT_SCREEN: Favourites;
    RESIDENT_CREATE_FAVORITE_APP_SELECT_SCREEN: Favourites;
    APARTMENT_CREATE_FAVORITE_APP_SELECT_SCREEN: Favourites;
    COMMUNITY_SERVICE_PROVIDER_SCREEN: Provider;
    RESIDENT_SERVICE_PROVIDER_SCREEN: Provider;
    APARTMENT_SERVICE_PROVIDER_SCREEN: Provider;
  }
}
