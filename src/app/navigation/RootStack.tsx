import { StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { navigationRef } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { pageHistory } from '@/platform/pageHistory';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { ScreenBoundary } from './ScreenBoundary';
import { componentFor, screenOptions, Stack } from './screens';

/** Takes the sign-in pages out of the browser's history before the app opens: Back would lead to them, and show nothing. */
async function leavePages() {
  const pages = navigationRef.isReady() ? navigationRef.getRootState()?.routes[0]?.state : undefined;
  if (!pages?.index || !pages.key) return;
  const gone = pageHistory.whenBack();
  navigationRef.dispatch({ ...StackActions.popToTop(), target: pages.key });
  await gone;
}

/** The whole tree changes when a user signs in or out. */
export function RootStack() {
  const signedIn = useAppSelector(({ user }) => Boolean(user.profile));
  const [opened, setOpened] = useState(signedIn);
  if (opened && !signedIn) setOpened(false);
  useEffect(() => {
    if (signedIn) void leavePages().then(() => setOpened(true));
  }, [signedIn]);
  const root = opened ? 'APP_NAVIGATOR' : 'AUTH_NAVIGATOR';
  return (
    <>
      <Stack.Navigator
        screenOptions={screenOptions}
        screenLayout={({ children }) => <ScreenBoundary>{children}</ScreenBoundary>}
      >
        <Stack.Screen key={root} name={routeNames[root]} component={componentFor(root)} />
      </Stack.Navigator>
      {opened === signedIn ? null : <MirunLoadingView />}
    </>
  );
}
