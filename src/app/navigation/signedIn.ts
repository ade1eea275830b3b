import { AdminNavigator } from './AdminNavigator';
import { AppNavigator } from './AppNavigator';
import { HomeNavigator } from './HomeNavigator';
import { ResidentNavigator } from './ResidentNavigator';

export const screens = {
  APP_NAVIGATOR: AppNavigator,
  ADMIN_NAVIGATOR: AdminNavigator,
  HOME: HomeNavigator,
  RESIDENT: ResidentNavigator,
};
