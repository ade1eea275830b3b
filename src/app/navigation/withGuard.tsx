import { type NavigationAction, StackActions, useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';

import { routeNames } from '@/core/routes/routeNames';
import { getState } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

interface Navigation {
  getState: () => { routeNames: readonly string[] } | undefined;
  getParent: () => unknown;
  dispatch: (action: NavigationAction) => void;
}

/** The stack around the screen that has the resident's home; there is none in an apartment or in the administration. */
function holderOfHome(navigation: Navigation) {
  let holder: Navigation | undefined = navigation;
  while (holder && !holder.getState()?.routeNames.includes(routeNames.RESIDENT_INDEX))
    holder = holder.getParent() as Navigation | undefined;
  return holder;
}

/** Decides once, when the screen opens; who may not see it is sent to the resident's home, or back. */
export function withGuard(Component: ComponentType, needs: (state: RootState) => unknown): ComponentType {
  return function Guarded() {
    const navigation = useNavigation();
    const [passes] = useState(() => Boolean(needs(getState())));
    useEffect(() => {
      if (passes) return undefined;
      // A navigator that a link has only just opened takes no action yet.
      const leaving = setTimeout(() => {
        const home = holderOfHome(navigation);
        if (home && getState().navigation.resident?.resObj)
          home.dispatch(StackActions.popTo(routeNames.RESIDENT_INDEX));
        else if (navigation.canGoBack()) navigation.goBack();
      });
      return () => clearTimeout(leaving);
    }, [navigation, passes]);
    return passes ? <Component /> : <MirunLoadingView />;
  };
}
