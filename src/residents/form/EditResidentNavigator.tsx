import { StackActions, useNavigation } from '@react-navigation/native';

import { canEditResident } from '@/core/access/rights';
import type { ScreenProps } from '@/core/routes/area';
import { routeNames } from '@/core/routes/routeNames';
import { RightsGuard } from '@/ui/frames/RightsGuard';

/** Staff change the record, relatives what they themselves call the resident. */
export function EditResidentNavigator({ Navigator }: ScreenProps) {
  const navigation = useNavigation();
  return (
    <RightsGuard
      right={canEditResident}
      refuse={() => navigation.dispatch(StackActions.popTo(routeNames.RESIDENT_INDEX))}
    >
      <Navigator />
    </RightsGuard>
  );
}
