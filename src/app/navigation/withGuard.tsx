import { StackActions, useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';

import { routeNames } from '@/core/routes/routeNames';
import { getState } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

/** Decides once, when the screen opens; who may not see it is sent to the resident's home, or back. */
export function withGuard(Component: ComponentType, needs: (state: RootState) => unknown): ComponentType {
  return function Guarded() {
    const navigation = useNavigation();
    const [passes] = useState(() => Boolean(needs(getState())));
    useEffect(() => {
      if (passes) return undefined;
      // A navigator that a link has only just opened takes no action yet.
      const leaving = setTimeout(() => {
        const inResident = navigation.getState()?.routeNames.includes(routeNames.RESIDENT_INDEX);
        if (inResident && getState().navigation.resident?.resObj)
          navigation.dispatch(StackActions.popTo(routeNames.RESIDENT_INDEX));
        else if (navigation.canGoBack()) navigation.goBack();
      });
      return () => clearTimeout(leaving);
    }, [navigation, passes]);
    return passes ? <Component /> : <MirunLoadingView />;
  };
}
