import type { Route } from '../http/route';
import { appServerRoutes } from './appServer';
import { communityRoutes } from './community';
import { dashboardRoutes } from './dashboard';
import { signInRoutes } from './signIn';
import { userRoutes } from './users';

/** Every address that the app calls. A new area adds its rows here. */
export const routes: Route[] = [...appServerRoutes, ...signInRoutes, ...userRoutes, ...communityRoutes, ...dashboardRoutes];
