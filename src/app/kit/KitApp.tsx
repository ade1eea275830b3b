/*
 * Starts the widget gallery as an app of its own, with one screen in a navigator and the layers
 * for lists and popups beside it. A made-up profile and community go into the store while the
 * module loads, so they are in place before the first render reads them.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { useAppFonts } from '@/platform/appFonts';
import { OverlayHost } from '@/ui/overlays/Overlay';
import { ListLayer } from '@/ui/popups/ListPopup';
import { PopupLayer } from '@/ui/popups/PopupLayer';

import { useLayoutSize } from '../start/useLayoutSize';
import { KitScreen } from './KitScreen';

/**
 * Created once outside the component; a new navigator on each render would remount the screen and
 * lose its state.
 */
const Stack = createNativeStackNavigator();

// Whose headers and menus the widgets show.
dispatch(
  userActions.setProfile({
    id: '1',
    email: 'ann.lee@example.com',
    facilities: [{ id: '1', name: 'Maple Court', roles: ['admin'] }],
  }),
);
// Has to match the id of a facility in the profile above, here Maple Court.
dispatch(userActions.setSelectedCommunityId('1'));

/** The widgets without the app around them: no account, no server. */
export default function KitApp() {
  useAppFonts();
  useLayoutSize();
  return (
    <OverlayHost>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Kit" component={KitScreen} />
        </Stack.Navigator>
      </NavigationContainer>
      <ListLayer />
      <PopupLayer />
    </OverlayHost>
  );
}
