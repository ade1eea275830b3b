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

type Known = (theirs: unknown, own: unknown) => boolean;

/** The screens on top, each without the parameters that are known from its navigators. */
function withoutKnown(
  isKnown: Known,
  state: State,
  theirs: Record<string, unknown> = {},
): PartialState<NavigationState> {
  const index = state.index ?? state.routes.length - 1;
  const routes = (state.routes as AnyRoute[]).map((route, at) => {
    if (at !== index) return route;
    if (route.state)
      return { ...route, state: withoutKnown(isKnown, route.state, { ...theirs, ...sharedParams(route.params) }) };
    const own = Object.entries(route.params ?? {}).filter(
      ([name, value]) => !(name in theirs && isKnown(theirs[name], value)),
    );
    return { ...route, params: Object.fromEntries(own) };
  });
  return { ...state, routes } as PartialState<NavigationState>;
}

/** For the query in the address bar, which stays short. */
export const ownParams = (state: State) => withoutKnown((theirs, own) => String(theirs) === String(own), state);

/** The path of a link says whose screens it opens: its query can't name somebody else. */
export const heldByPath = (state: State) => withoutKnown(() => true, state);
