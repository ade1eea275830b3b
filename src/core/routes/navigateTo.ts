import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Route,
} from '@react-navigation/native';

import { isOnCall } from '@/core/config/runtime';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';

import { identities, navigators, openAlone, routeOf } from './navigators';
import { keyOfRoute, type RouteKey, routeNames } from './routeNames';

/** Areas name the parameters of their routes here: `declare module '@/core/routes/navigateTo' { interface RouteParams { … } }`. */
export interface RouteParams {
  /** The flags are for the resident's home. */
  RESIDENT: { resident_id: string; video_call_nudge?: true; dailyCheckinUpdateNotif?: true; stay_in_touch?: true };
}

export type ParamsOf<Route extends RouteKey> = Route extends keyof RouteParams
  ? RouteParams[Route]
  : Record<string, unknown>;
type AnyState = NavigationState | PartialState<NavigationState>;
type MountedRoute = Pick<Route<string>, 'name' | 'params'> & { state?: AnyState };
type Params = Record<string, unknown> | undefined;

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The shortest way down to a route, from where another way ends. */
function wayFrom(start: RouteKey[], route: RouteKey) {
  const queue = [start];
  for (const path of queue) {
    const last = path[path.length - 1]!;
    if (last === route) return path;
    for (const place of navigators[last] ?? []) {
      const child = routeOf(place);
      if (!path.includes(child)) queue.push([...path, child]);
    }
  }
  return undefined;
}

/**
 * The navigators above a route, outermost first, and the route. One that stands in several navigators is looked for with
 * the person or apartment that the parameters name, else as near to the screen on top as it can be.
 */
function pathTo(route: RouteKey, params: Params): RouteKey[] {
  const owner = (Object.keys(identities) as RouteKey[]).find((key) => params?.[identities[key]!] !== undefined);
  const open = openRoutes(params).map(({ name }) => keyOfRoute(name)!);
  const starts: RouteKey[][] = [
    ...(owner ? [wayFrom(['APP_NAVIGATOR'], owner)!] : []),
    ...open.map((_, above) => open.slice(0, open.length - above)),
    ['APP_NAVIGATOR'],
    ['AUTH_NAVIGATOR'],
  ];
  for (const start of starts) {
    const path = wayFrom(start, route);
    if (path) return path;
  }
  return [];
}

const has = (state: AnyState, route: RouteKey) => state.routeNames?.includes(routeNames[route] as never) ?? false;

/** A resident's screens must not open another resident's chat. */
const isAboutAnother = ({ name, params }: MountedRoute, wanted: Params) =>
  Object.entries(identities).some(([key, field]) => {
    const asked = wanted?.[field] as Id | undefined;
    return (
      routeNames[key as RouteKey] === name && asked !== undefined && !sameId((params as Params)?.[field] as Id, asked)
    );
  });

/** From the root to the screen on top, as far as it is about whom the parameters name. */
function openRoutes(params: Params) {
  const open: MountedRoute[] = [];
  for (let state: AnyState | undefined = navigationRef.getRootState(); state;) {
    const current: MountedRoute | undefined = state.routes[state.index ?? state.routes.length - 1];
    if (!current || isAboutAnother(current, params)) break;
    open.push(current);
    state = current.state;
  }
  return open;
}

/** The nearest navigator around the screen on top that has the route. */
const nearest = (route: RouteKey, params: Params) =>
  [navigationRef.getRootState(), ...openRoutes(params).map(({ state }) => state)]
    .filter((state) => state && has(state, route))
    .at(-1);

/**
 * The innermost mounted navigator on the way to a route, and what is still to open from there. The screens of a person or
 * an apartment open anew when the parameters name one; without, the route is meant for the one whose screens are open.
 */
function holderOn(path: RouteKey[], params: Params): { state: AnyState; rest: RouteKey[] } | undefined {
  let state: AnyState | undefined = navigationRef.getRootState();
  for (const [depth, route] of path.entries()) {
    if (!state || !has(state, route)) return undefined;
    const inner: AnyState | undefined = (state.routes as MountedRoute[])
      .filter(({ name }) => name === routeNames[route])
      .at(-1)?.state;
    // The root's own screen is still loading: what it opens first is its own affair.
    if (depth === 0 && !inner) return undefined;
    const names = identities[route] && params?.[identities[route]] !== undefined;
    if (depth > 0 && (!inner?.routeNames || names || depth === path.length - 1))
      return { state, rest: path.slice(depth) };
    state = inner;
  }
  return undefined;
}

/** Navigators that are not there yet open with their first screen beneath the one asked for. */
function opening([route, ...further]: RouteKey[], params: Params): { name: string; params?: object } {
  const name = routeNames[route!];
  if (!further.length) return { name, params };
  const inner = opening(further, params);
  if (route === 'ADMIN_NAVIGATOR') return { name, params: { ...params, screen: inner.name, params: inner.params } };
  const first = routeOf(navigators[route!]![0]!);
  const routes = first === further[0] || openAlone.includes(route!) ? [inner] : [{ name: routeNames[first] }, inner];
  return { name, params: { ...params, state: { routes } } };
}

interface Request {
  route: RouteKey;
  params?: Params;
}

let waiting: Request | undefined;
let afterCall: ReturnType<typeof setTimeout> | undefined;

/** What may open during a call. */
const ofCalls: readonly RouteKey[] = ['CALLING_SCREEN_NAVIGATOR', 'SCREENSHARE'];

function actionFor({ route, params }: Request) {
  const near = nearest(route, params);
  if (near) return { ...CommonActions.navigate(routeNames[route], params, { pop: true }), target: near.key };
  const holder = holderOn(pathTo(route, params), params);
  if (!holder) return undefined;
  const { name, params: inner } = opening(holder.rest, params);
  return { ...CommonActions.navigate(name, inner, { pop: true }), target: holder.state.key };
}

function tryWaiting() {
  clearTimeout(afterCall);
  if (!waiting || !navigationRef.isReady()) return;
  // An answer or a notice that comes late must not take the place of a call: that would end it.
  if (isOnCall() && !ofCalls.includes(waiting.route)) {
    afterCall = setTimeout(tryWaiting, 1000);
    return;
  }
  const action = actionFor(waiting);
  if (!action) return;
  waiting = undefined;
  navigationRef.dispatch(action);
}

/**
 * Opens a screen from anywhere: in the nearest mounted navigator that has it, else in its main place. The parameters also
 * reach the navigators on the way, which know by them whose screen it is. A request that comes before its navigator is
 * there waits for it, one during a call for its end; only the latest is kept.
 */
export function navigateTo<Route extends RouteKey>(route: Route, params?: ParamsOf<Route>) {
  log.debug('navigateTo', route);
  // Whoever asks for a person or an apartment, and for no screen of theirs, means their home, not what was left open there.
  const home = identities[route] && !(params as Params)?.screen ? routeOf(navigators[route]![0]!) : undefined;
  waiting = { route: home ?? route, params: params as Params };
  tryWaiting();
}

/** The root calls it whenever the tree of mounted navigators has changed. */
export const navigationChanged = () => tryWaiting();

/** A request of the user who has just left must not open for the next one. */
export const forgetNavigation = () => {
  waiting = undefined;
};
