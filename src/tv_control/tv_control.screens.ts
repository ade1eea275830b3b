import { FavoritesScreenV2 } from './favourites/FavoritesScreenV2';
import { FavsAppListScreen } from './favourites/FavsAppListScreen';
import { FavsChannelListScreen } from './favourites/FavsChannelListScreen';
import { ServiceProviderScreen } from './favourites/ServiceProviderScreen';
import { VantixFeedbackScreen } from './feedback/VantixFeedbackScreen';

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

export const screens = { VANTIX_FEEDBACK_SCREEN: VantixFeedbackScreen, ...favourites };
