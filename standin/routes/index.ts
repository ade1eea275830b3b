import type { Route } from '../http/route';
import { appServerRoutes } from './appServer';
import { assistRoutes } from './assist';
import { callRoutes } from './calls';
import { chatRoutes } from './chat';
import { communityRoutes } from './community';
import { dashboardRoutes } from './dashboard';
import { documentRoutes } from './documents';
import { eventRoutes } from './events';
import { favouriteRoutes } from './favourites';
import { feedRoutes } from './feed';
import { groupRoutes } from './groups';
import { installRoutes } from './install';
import { otherRoutes } from './others';
import { relativeRoutes } from './relatives';
import { reminderRoutes } from './reminders';
import { residentRoutes } from './residents';
import { roomRoutes } from './rooms';
import { servicePlanRoutes } from './servicePlan';
import { signInRoutes } from './signIn';
import { staffAccountRoutes } from './staffAccounts';
import { userRoutes } from './users';

/** Every address that the app calls. A new area adds its rows here. */
export const routes: Route[] = [
  ...appServerRoutes,
  ...signInRoutes,
  ...userRoutes,
  ...communityRoutes,
  ...staffAccountRoutes,
  ...dashboardRoutes,
  ...residentRoutes,
  ...relativeRoutes,
  ...roomRoutes,
  ...installRoutes,
  ...feedRoutes,
  ...reminderRoutes,
  ...eventRoutes,
  ...chatRoutes,
  ...callRoutes,
  ...groupRoutes,
  ...assistRoutes,
  ...favouriteRoutes,
  ...documentRoutes,
  ...servicePlanRoutes,
  ...otherRoutes,
];
