import { NavigationContainer } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { log } from '@/core/logging/log';
import { navigationChanged, navigationRef } from '@/core/routes/navigateTo';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { OverlayHost } from '@/ui/overlays/Overlay';
import { ListLayer } from '@/ui/popups/ListPopup';
import { PopupLayer } from '@/ui/popups/PopupLayer';

import { areas } from './areas';
import { linkingConfig } from './navigation/linking';
import { RootStack } from './navigation/RootStack';
import { Toast } from './overlays/Toast';

const overlays = areas.flatMap((area) => area.overlays ?? []);

/** The screens, and over them what any part of the app may raise. */
export function AppContent() {
  const dispatch = useAppDispatch();
  const ready = useAppSelector(({ navigation }) => navigation.navigationReady);

  const follow = useCallback(() => {
    const name = navigationRef.getCurrentRoute()?.name ?? '';
    dispatch(navigationActions.setCurrentRouteName(name));
    log.debug('route', name);
    navigationChanged();
  }, [dispatch]);
  // A sign-out resets the record, while the container stays.
  useEffect(() => {
    if (!ready && navigationRef.isReady()) dispatch(navigationActions.setNavigationReady(true));
  }, [dispatch, ready]);
  useEffect(() => () => void dispatch(navigationActions.setNavigationReady(false)), [dispatch]);

  return (
    <OverlayHost>
      <NavigationContainer
        ref={navigationRef}
        linking={linkingConfig}
        onReady={() => {
          dispatch(navigationActions.setNavigationReady(true));
          follow();
        }}
        onStateChange={follow}
      >
        <Toast />
        <RootStack />
      </NavigationContainer>
      <ListLayer />
      <PopupLayer />
      {overlays.map((Layer, index) => <Layer key={index} />)}
    </OverlayHost>
  );
}
