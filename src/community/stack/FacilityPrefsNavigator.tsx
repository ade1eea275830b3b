import { CommonActions, useNavigation } from '@react-navigation/native';

import { canManageCommunity } from '@/core/access/rights';
import type { ScreenProps } from '@/core/routes/area';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { RightsGuard } from '@/ui/frames/RightsGuard';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { useOpenCommunity } from './useOpenCommunity';

/** The administration of the selected community. */
export function FacilityPrefsNavigator({ Navigator }: ScreenProps) {
  const { id = '' } = useRouteParams('FACILITY_PREFS');
  const navigation = useNavigation();
  const goHome = () =>
    navigation.dispatch((state) => {
      const [first] = state.routes;
      const name = state.routeNames[0]!;
      // A link may have opened nothing beneath this one.
      return CommonActions.reset({ ...state, index: 0, routes: [first && state.index > 0 ? first : { name }] });
    });
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : goHome());
  return (
    <RightsGuard right={(user) => canManageCommunity(user, id)} refuse={goHome}>
      <Opened key={id} id={id} leave={leave} Navigator={Navigator} />
    </RightsGuard>
  );
}

function Opened({ id, leave, Navigator }: ScreenProps & { id: string; leave: () => void }) {
  return useOpenCommunity(id, leave) ? <Navigator /> : <MirunLoadingView />;
}
