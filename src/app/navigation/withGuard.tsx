import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';

import { navigateTo } from '@/core/routes/navigateTo';
import { getState } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

/** Decides once, when the screen opens; who may not see it is sent to the resident's home. */
export function withGuard(Component: ComponentType, needs: (state: RootState) => unknown): ComponentType {
  return function Guarded() {
    const navigation = useNavigation();
    const [passes] = useState(() => Boolean(needs(getState())));
    useEffect(() => {
      if (passes) return;
      const resident_id = getState().navigation.resident?.resObj?.residentId;
      if (resident_id) navigateTo('RESIDENT_INDEX', { resident_id });
      else if (navigation.canGoBack()) navigation.goBack();
    }, [navigation, passes]);
    return passes ? <Component /> : <MirunLoadingView />;
  };
}
