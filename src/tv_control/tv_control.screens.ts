/*
 * Maps the names of the TV screens to the components that draw them, gathered in one exported
 * record. The favourites, call and feedback screens are imported at once, while the two live ones
 * load their modules when they are first rendered. React suspends during that load, so a Suspense
 * boundary has to be above them.
 */
import { lazy } from 'react';

import { Screenshare } from './control_phone/Screenshare';
import { ScreenshareCallingScreen } from './control_phone/ScreenshareCallingScreen';
import { FavoritesScreenV2 } from './favourites/FavoritesScreenV2';
import { FavsAppListScreen } from './favourites/FavsAppListScreen';
import { FavsChannelListScreen } from './favourites/FavsChannelListScreen';
import { ServiceProviderScreen } from './favourites/ServiceProviderScreen';
import { VantixFeedbackScreen } from './feedback/VantixFeedbackScreen';

/**
 * Several names lead to one component, so this table alone doesn't tell it whose favourites it was
 * opened for.
 */
const favourites = {
  COMMUNITY_FAVORITE_SCREEN: FavoritesScreenV2,
  RESIDENT_FAVORITE_SCREEN: FavoritesScreenV2,
  APARTMENT_FAVORITE_SCREEN: FavoritesScreenV2,
  USAGE_MODE_FAVORITE_SCREEN: FavoritesScreenV2,
  COMMUNITY_CREATE_FAVORITE_TV_SELECT_SCREEN: FavsChannelListScreen,
  RESIDENT_CREATE_FAVORITE_TV_SELECT_SCREEN: FavsChannelListScreen,
  APARTMENT_CREATE_FAVORITE_TV_SELECT_SCREEN: FavsChannelListScreen,
  COMMUNITY_CREATE_FAVORITE_APP_SELECT_SCREEN: FavsAppListScreen,
  RESIDENT_CREATE_FAVORITE_APP_SELECT_SCREEN: FavsAppListScreen,
  APARTMENT_CREATE_FAVORITE_APP_SELECT_SCREEN: FavsAppListScreen,
  COMMUNITY_SERVICE_PROVIDER_SCREEN: ServiceProviderScreen,
  RESIDENT_SERVICE_PROVIDER_SCREEN: ServiceProviderScreen,
  APARTMENT_SERVICE_PROVIDER_SCREEN: ServiceProviderScreen,
};

// Zooming brings a lot of code along.
const live = {
  RESIDENT_CONTROL_INDEX: lazy(async () => ({ default: (await import('./vantix/ControlScreenV2')).ControlScreenV2 })),
  RESIDENT_CONTROL_PREVIEW: lazy(async () => ({
    default: (await import('./vantix/ImagePreviewScreen')).ImagePreviewScreen,
  })),
};

/**
 * A key in a later spread would replace an earlier one of the same name without a word, so names
 * must stay distinct across the groups.
 */
export const screens = {
  VANTIX_FEEDBACK_SCREEN: VantixFeedbackScreen,
  SCREENSHARE_CALLING_SCREEN: ScreenshareCallingScreen,
  SCREENSHARE: Screenshare,
  ...favourites,
  ...live,
};
