import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';

import { log } from '@/core/logging/log';

import { navigators, routeOf } from './navigators';
import { type RouteKey, routeNames } from './routeNames';

/** Areas name the parameters of their routes here: `declare module '@/core/routes/navigateTo' { interface RouteParams { … } }`. */
export interface RouteParams {
  /** `screen` opens one of the resident's screens; with `initial` false it lies on top of their home. */
  RESIDENT: { resident_id: string; screen?: string; initial?: boolean; params?: object };
}

export type ParamsOf<Route extends RouteKey> = Route extends keyof RouteParams ? RouteParams[Route] : Record<string, unknown>;
type AnyState = NavigationState | PartialState<NavigationState>;

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Navigators above a route in its main place, outermost first. A route of several navigators has its main place in the
 * first one that the search meets: the signed-in tree level by level.
 */
export function pathTo(route: RouteKey): RouteKey[] {
  const roots: RouteKey[] = ['APP_NAVIGATOR', 'AUTH_NAVIGATOR'];
  const queue = roots.map((root) => [root]);
  for (const path of queue) {
    const last = path[path.length - 1]!;
    if (last === route) return path;
    for (const place of navigators[last] ?? []) {
      const child = routeOf(place);
      if (!path.includes(child)) queue.push([...path, child]);
    }
  }
  return [];
}

/** The mounted navigators around the screen on top, innermost first. */
function mountedAround(state: AnyState | undefined): AnyState[] {
  const chain: AnyState[] = [];
  for (let level = state; level; ) {
    chain.unshift(level);
    const current: { state?: AnyState } | undefined = level.routes[level.index ?? level.routes.length - 1];
    level = current?.state;
  }
  return chain;
}

const has = (state: AnyState, name: string) => state.routeNames?.includes(name as never) ?? false;

interface Request {
  route: RouteKey;
  params?: object;
}

let waiting: Request | undefined;

/**
 * The action that opens a route: in the nearest mounted navigator that has it, else from the outermost navigator of its
 * main path that is mounted. Nothing while that one is still to come.
 */
function actionFor({ route, params }: Request) {
  const name = routeNames[route];
  const mounted = mountedAround(navigationRef.getRootState());
  const nearest = mounted.find((state) => has(state, name));
  if (nearest) return { ...CommonActions.navigate({ name, params, pop: true }), target: nearest.key };

  const path = pathTo(route);
  for (let depth = path.length - 2; depth > 0; depth -= 1) {
    const holder = routeNames[path[depth]!];
    const level = mounted.find((state) => has(state, holder));
    if (!level) continue;
    // Navigators further in are not mounted yet: each opens on its own first screen with the next one above it.
    let nested: object | undefined = params;
    for (let inner = path.length - 1; inner > depth; inner -= 1) {
      nested = { screen: routeNames[path[inner]!], params: nested, initial: inner === path.length - 1 ? false : undefined };
    }
    return { ...CommonActions.navigate({ name: holder, params: nested, pop: true }), target: level.key };
  }
  return undefined;
}

function tryWaiting() {
  if (!waiting || !navigationRef.isReady()) return;
  const action = actionFor(waiting);
  if (!action) return;
  waiting = undefined;
  navigationRef.dispatch(action);
}

/** Opens a screen from anywhere. A request that comes before its navigator is there waits for it; only the latest is kept. */
export function navigateTo<Route extends RouteKey>(route: Route, params?: ParamsOf<Route>) {
  log.debug('navigateTo', route);
  waiting = { route, params };
  tryWaiting();
}

/** The root calls it whenever the tree of mounted navigators has changed. */
export const navigationChanged = () => tryWaiting();

/** A request of the user who has just left must not open for the next one. */
export const forgetNavigation = () => {
  waiting = undefined;
};
