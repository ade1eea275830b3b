import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Platform } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { shallowEqual } from 'react-redux';

import { routeNames } from '@/core/routes/routeNames';
import { TabContext } from '@/core/routes/unsaved';
import { useAppSelector } from '@/core/store/appStore';
import { bridgeIntoOverlays } from '@/ui/overlays/Overlay';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { ScreenBoundary } from './ScreenBoundary';
import { componentFor, screenOptions } from './screens';
import { TabBar } from './TabBar';
import { tabsFor } from './tabs.logic';

// Without it browsers only cover the tabs that were left: the Tab key would go through all their buttons.
if (Platform.OS === 'web') enableScreens();

bridgeIntoOverlays(TabContext);

const Tab = createBottomTabNavigator();

/** The main navigator of every role: home, and beside it what package, community and role allow. */
export function AdminNavigator() {
  const records = useAppSelector(
    ({ user: { facilityConfig, moduleConfig, roleConfig } }) => ({ facilityConfig, moduleConfig, roleConfig }),
    shallowEqual,
  );
  const checked = useAppSelector(({ status }) => Boolean(status.switchInstallStatus));
  if (!records.facilityConfig || !records.moduleConfig || !checked) return <MirunLoadingView />;

  return (
    <Tab.Navigator
      backBehavior="history"
      tabBar={(props) => <TabBar {...props} />}
      screenOptions={screenOptions}
      screenLayout={({ route, children }) => (
        <TabContext value={route.name}>
          <ScreenBoundary>{children}</ScreenBoundary>
        </TabContext>
      )}
    >
      {tabsFor(records).map(({ route, params }) => (
        <Tab.Screen key={route} name={routeNames[route]} component={componentFor(route)} initialParams={params} />
      ))}
    </Tab.Navigator>
  );
}
