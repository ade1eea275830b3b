import { useRoute } from '@react-navigation/native';

import type { ParamsOf } from './navigateTo';
import type { RouteKey } from './routeNames';

/** What the screen at this route was opened with. A link may leave anything out. */
export const useRouteParams = <Route extends RouteKey>(_route: Route) =>
  (useRoute().params ?? {}) as Partial<ParamsOf<Route>>;
