import { NavigationContainer } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { logScreenEventHandler } from '@/core/logging/analytics';
import { log } from '@/core/logging/log';
import { navigationChanged, navigationRef } from '@/core/routes/navigateTo';
import { getState } from '@/core/store/access';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { userActions } from '@/core/store/user';
import { OverlayHost } from '@/ui/overlays/Overlay';
import { ListLayer } from '@/ui/popups/ListPopup';
import { PopupLayer } from '@/ui/popups/PopupLayer';
import { PicturesAhead } from '@/ui/widgets/PicturesAhead';

import { linkingConfig } from './navigation/linking';
import { RootStack } from './navigation/RootStack';
import { PushNotice } from './overlays/PushNotice';
import { SharedItems } from './overlays/SharedItems';
import { SigningOut } from './overlays/SigningOut';
import { Toast } from './overlays/Toast';

/** The screens, and over them what any part of the app may raise. */
export function AppContent() {
  const dispatch = useAppDispatch();
  const ready = useAppSelector(({ navigation }) => navigation.navigationReady);

  const screen = useRef<string>(undefined);

  const follow = useCallback(
    (first = false) => {
      const { name = '', key } = navigationRef.getCurrentRoute() ?? {};
      if (key !== screen.current) dispatch(userActions.leaveScreen());
      screen.current = key;
      if (name !== getState().navigation.currentRouteName) {
        dispatch(navigationActions.setCurrentRouteName(name));
        log.debug('route', name, navigationRef.getCurrentRoute()?.params);
        if (!first) void logScreenEventHandler({ screen_name: name, screen_class: name });
      }
      navigationChanged();
    },
    [dispatch],
  );
  // A sign-out resets the record, while the container stays.
  useEffect(() => {
    if (!ready && navigationRef.isReady()) dispatch(navigationActions.setNavigationReady(true));
  }, [dispatch, ready]);
  useEffect(() => () => void dispatch(navigationActions.setNavigationReady(false)), [dispatch]);

  return (
    <>
      <OverlayHost>
        <NavigationContainer
          ref={navigationRef}
          linking={linkingConfig}
          documentTitle={{ enabled: false }}
          onReady={() => {
            dispatch(navigationActions.setNavigationReady(true));
            follow(true);
          }}
          onStateChange={() => follow()}
        >
          <Toast />
          <RootStack />
        </NavigationContainer>
        <ListLayer />
        <SharedItems />
        <SigningOut />
        <PopupLayer />
        <PicturesAhead />
      </OverlayHost>
      <PushNotice />
    </>
  );
}
