import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { handleNavigationGuard } from '@/accounts/shared/navigationGuard';
import type { ScreenProps } from '@/core/routes/area';
import { keyOfRoute, routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { PartBoundary } from '@/ui/frames/PartBoundary';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { areas } from '../areas';
import { Nudges } from '../nudges/Nudges';

const overlays = [Nudges, ...areas.flatMap((area) => area.overlays ?? [])];

const APPLY_AFTER = 200;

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
  const loaded = useAppSelector(({ status }) => Boolean(status.roomSwitchesStatus && status.switchesStateStatus));
  const communityId = useAppSelector(({ user }) => user.selectedCommunityId || user.profile?.facilities?.[0]?.id);
  const asked = useRef(false);

  useEffect(() => {
    if (!loaded || asked.current) return;
    asked.current = true;
    void handleNavigationGuard();
  }, [loaded]);

  if (!opensOn) return <MirunLoadingView />;
  return (
    <Navigator
      opensOn={keyOfRoute(opensOn)}
      params={{
        ADMIN_NAVIGATOR: { id: communityId },
        CREATE_PROFILE_NAVIGATOR: { firstTime: true },
        USAGE_MODE_SETUP_NAVIGATOR: { firstTime: true },
      }}
    />
  );
}

/** The stack closes with an emptied route at once, and opens with a new one when that has stood for a moment. */
function useFirstRoute() {
  const chosen = useAppSelector(({ navigation }) => navigation.appNavigatorInitialRoute);
  const [applied, apply] = useState(chosen);
  const navigation = useNavigation();

  useEffect(() => {
    if (!chosen) return undefined;
    const timer = setTimeout(() => {
      // A link may have brought the user here: it must not lead past an unfinished set-up.
      if (chosen !== routeNames.ADMIN_NAVIGATOR) {
        navigation.dispatch((state) =>
          CommonActions.reset({ ...state, routes: state.routes.map(({ key, name }) => ({ key, name })) }),
        );
      }
      apply(chosen);
    }, APPLY_AFTER);
    return () => clearTimeout(timer);
  }, [chosen, navigation]);
  return applied === chosen ? applied : '';
}
