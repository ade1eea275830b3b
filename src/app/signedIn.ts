import { onBus } from '@/core/bus/useBus';

import { areas } from './areas';
import { followCommunity } from './community/followCommunity';
import { handlers } from './handlers/handlers';
import { AdminNavigator } from './navigation/AdminNavigator';
import { AppNavigator } from './navigation/AppNavigator';
import { HomeNavigator } from './navigation/HomeNavigator';
import { ResidentNavigator } from './navigation/ResidentNavigator';
import { mountScreens } from './navigation/screens';
import { followPushPermission } from './notifications/followPushPermission';
import { followChannels } from './socket/channels';
import { followConnection } from './socket/resync';

/** The navigators that decide by user and community what they show. */
export const screens = {
  APP_NAVIGATOR: AppNavigator,
  ADMIN_NAVIGATOR: AdminNavigator,
  HOME: HomeNavigator,
  RESIDENT: ResidentNavigator,
};

/** Starts all that works for a signed-in user; it goes on for as long as the app runs. */
export function begin() {
  mountScreens(areas);
  for (const group of [...handlers, ...areas.flatMap((area) => area.handlers ?? [])]) onBus(group);
  for (const area of areas) area.start?.();
  followCommunity();
  followChannels();
  followConnection();
  followPushPermission();
}
