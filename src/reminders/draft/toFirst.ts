import { type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native';

interface Navigation {
  getState(): Pick<NavigationState, 'index' | 'key'> | undefined;
  dispatch(action: NavigationAction): void;
}

/** Back to the first screen of the stack around. Never beyond: an outer stack would take the action for its own. */
export function toFirst(navigation: Navigation) {
  const stack = navigation.getState();
  if (stack?.index) navigation.dispatch({ ...StackActions.popToTop(), target: stack.key });
}
