import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';

import { ScreenBoundary } from './ScreenBoundary';
import { componentFor, screenOptions, Stack } from './screens';

/** The whole tree changes when a user signs in or out. */
export function RootStack() {
  const root = useAppSelector(({ user }) => (user.profile ? 'APP_NAVIGATOR' : 'AUTH_NAVIGATOR'));
  return (
    <Stack.Navigator
      screenOptions={screenOptions}
      screenLayout={({ children }) => <ScreenBoundary>{children}</ScreenBoundary>}
    >
      <Stack.Screen key={root} name={routeNames[root]} component={componentFor(root)} />
    </Stack.Navigator>
  );
}
