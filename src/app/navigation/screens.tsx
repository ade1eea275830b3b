import { useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, lazy, useState } from 'react';

import { log } from '@/core/logging/log';
import type { Area, NavigatorProps, ScreenProps } from '@/core/routes/area';
import { identities, navigators, type Place, routeOf, screenOf } from '@/core/routes/navigators';
import { type RouteKey, routeNames } from '@/core/routes/routeNames';

import { sharedParams } from './paths.logic';
import { ScreenBoundary } from './ScreenBoundary';
import { ScreenFocus } from './ScreenFocus';
import { withGuard } from './withGuard';
import { withRight } from './withRight';

export const Stack = createNativeStackNavigator();

export const screenOptions = { headerShown: false };

const areas = new Map<RouteKey, Area>();
const components = new Map<RouteKey, ComponentType>();

/** Screens are found by their routes; an area's own code comes when the first of its screens opens. */
export function mountScreens(list: readonly Area[]) {
  for (const area of list) for (const route of area.screens) areas.set(route as RouteKey, area);
}

type Screens = Record<string, ComponentType<ScreenProps>>;
const loaded = new Map<Area, Screens>();

async function load(area: Area) {
  const { screens }: { screens: Screens } = await area.load();
  loaded.set(area, screens);
  return screens;
}

/** Fetches the code of a screen that is about to open, while the app still waits for answers. */
export async function preload(key: RouteKey) {
  const area = areas.get(key);
  if (area) await load(area).catch((error: unknown) => log.debug('preload', error));
}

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
  if (!area) return makeStack(key);
  const Content = screenOfArea(area, key);
  if (navigators[key]) return Content;
  return function FocusedScreen() {
    return (
      <ScreenFocus>
        <Content />
      </ScreenFocus>
    );
  };
}

/** The component that stands behind a route: a navigator or an area's screen. */
export function componentFor(key: RouteKey): ComponentType {
  let component = components.get(key);
  if (!component) {
    component = build(key);
    components.set(key, component);
  }
  return component;
}

const guardedComponents = new Map<Place, ComponentType>();

function componentAt(place: Place, first: RouteKey): ComponentType {
  const Component = componentFor(screenOf(place));
  if (typeof place === 'string') return Component;
  const known = guardedComponents.get(place);
  if (known) return known;
  const guarded = place.right
    ? withRight(Component, place.right, first)
    : place.needs
      ? withGuard(Component, place.needs)
      : Component;
  guardedComponents.set(place, guarded);
  return guarded;
}

function identityOf(route: RouteKey) {
  const field = identities[route];
  return field
    ? ({ params }: { params?: object }) => String((params as Record<string, unknown> | undefined)?.[field])
    : undefined;
}

/** The stack of a navigator's routes, which know whose screens they are from the parameters that the navigator was opened with. */
function makeStack(key: RouteKey) {
  return function RouteStack({ opensOn, without, params }: NavigatorProps) {
    const shared = sharedParams(useRoute().params);
    const places = navigators[key] ?? [];
    return (
      <Stack.Navigator
        initialRouteName={opensOn && routeNames[opensOn]}
        screenOptions={screenOptions}
        screenLayout={({ children }) => <ScreenBoundary>{children}</ScreenBoundary>}
      >
        {places
          .filter((place) => !without?.includes(routeOf(place)))
          .map((place) => (
            <Stack.Screen
              key={routeOf(place)}
              name={routeNames[routeOf(place)]}
              component={componentAt(place, routeOf(places[0]!))}
              initialParams={{ ...shared, ...params?.[routeOf(place)] }}
              getId={identityOf(routeOf(place))}
            />
          ))}
      </Stack.Navigator>
    );
  };
}
