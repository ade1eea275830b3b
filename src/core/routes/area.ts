import type { ComponentType } from 'react';

import type { BusHandlers } from '@/core/bus/useBus';

import type { PlacedRoute } from './navigators';
import type { RouteKey } from './routeNames';

export interface NavigatorProps {
  /** Where it opens; else on its first route. */
  opensOn?: RouteKey;
  /** The routes that don't exist for this user. */
  without?: readonly RouteKey[];
  /** What a route gets that is opened without parameters of its own. */
  params?: { [Route in RouteKey]?: object };
}

export interface ScreenProps {
  /** For a component that stands for a navigator: draws the navigator's screens. */
  Navigator: ComponentType<NavigatorProps>;
}

/** What an area brings: small, loaded with the app, while its screens come when the first of them opens. */
export interface Area<Screens extends string = string> {
  name: string;
  /** The routes whose screens the area has. It may name a navigator too, to decide where that one opens. */
  screens: readonly (RouteKey & Screens)[];
  load: () => Promise<{ screens: Record<Screens, ComponentType<ScreenProps>> }>;
  /** Handled for as long as the app runs. */
  handlers?: BusHandlers;
  /** Drawn for as long as the app is; each lies over the screens by its own `Overlay`. */
  overlays?: readonly ComponentType[];
  /** Called once when the app starts; for what must work before anything is drawn. */
  start?: () => void;
}

/** A route that nobody could open, and a screen without a route, are errors that say so. */
type Complete<Route extends RouteKey, Drawn extends RouteKey> = [Route] extends [PlacedRoute]
  ? [Drawn] extends [Route]
    ? unknown
    : { screens: `${Exclude<Drawn, Route>} has a screen, and must stand here too` }
  : { screens: `${Exclude<Route, PlacedRoute>} must stand in a navigator, see navigators.ts` };

export const defineArea = <Screens extends RouteKey, Drawn extends RouteKey>(
  area: Area<Screens> &
    Complete<NoInfer<Screens>, Drawn> & { load: () => Promise<{ screens: { [Route in Drawn]: unknown } }> },
): Area<Screens> => area;
