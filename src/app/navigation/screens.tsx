import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, lazy, useState } from 'react';

import { envConfig } from '@/core/config/envConfig';
import type { Area, NavigatorProps, ScreenProps } from '@/core/routes/area';
import { navigators, routeOf, screenOf } from '@/core/routes/navigators';
import { type RouteKey, routeNames } from '@/core/routes/routeNames';
import { loadShared } from '@/platform/lazyCommon';

import { PlaceholderScreen } from './PlaceholderScreen';
import { ScreenBoundary } from './ScreenBoundary';

export const Stack = createNativeStackNavigator();

export const screenOptions = { headerShown: false, title: envConfig.app_title };

const areas = new Map<RouteKey, Area>();
const components = new Map<RouteKey, ComponentType>();

/** Screens are found by their routes; an area's own code comes when the first of its screens opens. */
export function mountScreens(list: readonly Area[]) {
  for (const area of list) for (const route of area.screens) areas.set(route as RouteKey, area);
}

const loaded = new Map<Area, Record<string, ComponentType<ScreenProps>>>();

async function load(area: Area) {
  await loadShared();
  const { screens } = await area.load();
  loaded.set(area, screens);
  return screens as Record<string, ComponentType<ScreenProps>>;
}

/** Fetches the code of screens that are about to open, while the app still waits for answers. */
export const preload = (keys: readonly RouteKey[]) =>
  Promise.all([...new Set(keys.map((key) => areas.get(key)))].map((area) => area && load(area))).catch(() => undefined);

function screenOfArea(area: Area, key: RouteKey): ComponentType {
  const Navigator = makeStack(key);
  const Late = lazy(async () => ({ default: (await load(area))[key]! }));
  return function AreaScreen() {
    // React holds back what comes late, against flicker: a screen that is there already must not wait for that.
    const [Component] = useState(() => loaded.get(area)?.[key] ?? Late);
    return <Component Navigator={Navigator} />;
  };
}

function build(key: RouteKey): ComponentType {
  const area = areas.get(key);
  if (area) return screenOfArea(area, key);
  return navigators[key] ? makeStack(key) : () => <PlaceholderScreen name={routeNames[key]} />;
}

/** The component that stands behind a route: a navigator, an area's screen, or the placeholder. */
export function componentFor(key: RouteKey): ComponentType {
  let component = components.get(key);
  if (!component) {
    component = build(key);
    components.set(key, component);
  }
  return component;
}

/** The stack of a navigator's routes. */
function makeStack(key: RouteKey) {
  return function RouteStack({ opensOn, without, params }: NavigatorProps) {
    return (
      <Stack.Navigator
        initialRouteName={opensOn && routeNames[opensOn]}
        screenOptions={screenOptions}
        screenLayout={({ children }) => <ScreenBoundary>{children}</ScreenBoundary>}
      >
        {(navigators[key] ?? []).filter((place) => !without?.includes(routeOf(place))).map((place) => (
          <Stack.Screen
            key={routeOf(place)}
            name={routeNames[routeOf(place)]}
            component={componentFor(screenOf(place))}
            initialParams={params?.[routeOf(place)]}
          />
        ))}
      </Stack.Navigator>
    );
  };
}
