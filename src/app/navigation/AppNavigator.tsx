import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { isSetUp } from '@/accounts/shared/firstRoute.logic';
import { handleNavigationGuard } from '@/accounts/shared/navigationGuard';
import type { ScreenProps } from '@/core/routes/area';
import { keyOfRoute, type RouteKey, routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { PartBoundary } from '@/ui/frames/PartBoundary';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { areas } from '../areas';
import { Nudges } from '../nudges/Nudges';

/** In the browser's history they outlive the set-up: going back there leads home. */
const ofSetUp: RouteKey[] = ['SWITCH_INSTALL_NAVIGATOR', 'CREATE_PROFILE_NAVIGATOR', 'USAGE_MODE_SETUP_NAVIGATOR'];

const overlays = [Nudges, ...areas.flatMap((area) => area.overlays ?? [])];

/** All that a signed-in user sees. It opens on the route that fits how far the user's set-up has come. */
export function AppNavigator({ Navigator }: ScreenProps) {
  return (
    <>
      <FirstScreen Navigator={Navigator} />
      {overlays.map((Layer, index) => (
        <PartBoundary key={index} name="A layer over the app">
          <Layer />
        </PartBoundary>
      ))}
    </>
  );
}

function FirstScreen({ Navigator }: ScreenProps) {
  const opensOn = useFirstRoute();
  const known = useAppSelector(
    ({ status, user }) =>
      isSetUp(user.profile?.launch_count) || Boolean(status.roomSwitchesStatus && status.switchesStateStatus),
  );
  const communityId = useAppSelector(({ user }) => user.selectedCommunityId || user.profile?.facilities?.[0]?.id);
  const asked = useRef(false);

  useEffect(() => {
    if (!known || asked.current) return;
    asked.current = true;
    void handleNavigationGuard();
  }, [known]);

  if (!opensOn) return <MirunLoadingView />;
  return (
    <Navigator
      opensOn={keyOfRoute(opensOn)}
      without={opensOn === routeNames.ADMIN_NAVIGATOR ? ofSetUp : []}
      params={{
        ADMIN_NAVIGATOR: { id: communityId },
        CREATE_PROFILE_NAVIGATOR: { firstTime: true },
        USAGE_MODE_SETUP_NAVIGATOR: { firstTime: true },
      }}
    />
  );
}

/** The stack closes with an emptied route, and opens with the next. */
function useFirstRoute() {
  const chosen = useAppSelector(({ navigation }) => navigation.appNavigatorInitialRoute);
  const [cleared, setCleared] = useState('');
  const navigation = useNavigation();
  const home = chosen === routeNames.ADMIN_NAVIGATOR;

  // A link may have brought the user here: it must not lead past an unfinished set-up.
  useEffect(() => {
    if (!chosen || home) return undefined;
    navigation.dispatch((state) =>
      CommonActions.reset({ ...state, routes: state.routes.map(({ key, name }) => ({ key, name })) }),
    );
    const timer = setTimeout(() => setCleared(chosen));
    return () => clearTimeout(timer);
  }, [chosen, home, navigation]);
  return home || chosen === cleared ? chosen : '';
}
