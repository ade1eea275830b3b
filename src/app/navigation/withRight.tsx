import { StackActions, useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';

import type { GuardedPlace } from '@/core/routes/navigators';
import { type RouteKey, routeNames } from '@/core/routes/routeNames';
import { RightsGuard } from '@/ui/frames/RightsGuard';

/** Decides again whenever the user's rights change; who may not see the screen is sent to the first one of its navigator. */
export function withRight(
  Component: ComponentType,
  right: NonNullable<GuardedPlace['right']>,
  first: RouteKey,
): ComponentType {
  return function Allowed() {
    const navigation = useNavigation();
    return (
      <RightsGuard right={right} refuse={() => navigation.dispatch(StackActions.popTo(routeNames[first]))}>
        <Component />
      </RightsGuard>
    );
  };
}
