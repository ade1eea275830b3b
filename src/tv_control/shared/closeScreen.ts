import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';

import { navigationRef } from '@/core/routes/navigateTo';

type State = NavigationState | PartialState<NavigationState>;

/** The navigator from which a screen can be taken: one that would be left with nothing goes as a whole. */
function holderOf(key: string, state: State | undefined): { state: State; index: number } | undefined {
  for (const [index, route] of (state?.routes ?? []).entries()) {
    const holds = route.key === key;
    const inner = holds ? undefined : holderOf(key, route.state);
    if (!holds && !inner) continue;
    return inner && inner.state.routes.length > 1 ? inner : { state: state!, index };
  }
  return undefined;
}

/** Closes this very screen, wherever it lies by now. Asked for twice, it closes nothing else. */
export function closeScreen(key: string) {
  const found = navigationRef.isReady() ? holderOf(key, navigationRef.getRootState()) : undefined;
  if (!found || found.state.routes.length < 2 || !found.state.key) return;
  const routes = found.state.routes.filter((_, index) => index !== found.index);
  navigationRef.dispatch({
    ...CommonActions.reset({ ...found.state, routes, index: routes.length - 1 } as NavigationState),
    target: found.state.key,
  });
}
