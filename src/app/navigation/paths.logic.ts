import type { NavigationState, PartialState, Route } from '@react-navigation/native';

type State = PartialState<NavigationState> | NavigationState;
type AnyRoute = Pick<Route<string>, 'name'> & { params?: object; state?: State };

/** Older links say "community" and "resident" where today's say "org" and "res". */
export function todaysPath(path: string) {
  const parts = path.split('/');
  if (parts[1] === 'community') parts[1] = 'org';
  if (parts[3] === 'resident') parts[3] = 'res';
  return parts.join('/');
}

/** What tells a navigator where to open; its screens must not take it for their own. */
const directions = new Set(['screen', 'params', 'state', 'initial', 'path', 'pop']);

/** The parameters that a navigator's screens share: whose resident, which chat. */
export const sharedParams = (params: object | undefined): Record<string, unknown> =>
  Object.fromEntries(Object.entries(params ?? {}).filter(([name]) => !directions.has(name)));

/** The screens on top, each without what its navigator's path already says: the address bar stays short. */
export function ownParams(state: State, shared: Record<string, unknown> = {}): PartialState<NavigationState> {
  const index = state.index ?? state.routes.length - 1;
  const routes = (state.routes as AnyRoute[]).map((route, at) => {
    if (at !== index) return route;
    if (route.state) return { ...route, state: ownParams(route.state, { ...shared, ...sharedParams(route.params) }) };
    const own = Object.entries(route.params ?? {}).filter(
      ([name, value]) => !(name in shared && String(shared[name]) === String(value)),
    );
    return { ...route, params: Object.fromEntries(own) };
  });
  return { ...state, routes } as PartialState<NavigationState>;
}
