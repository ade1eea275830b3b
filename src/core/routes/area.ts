import type { ComponentType } from 'react';

import type { BusHandlers } from '@/core/bus/useBus';

import type { RouteKey } from './routeNames';

export interface Overlay {
  name: string;
  /** Higher ones lie above lower ones; see the root's own layers for the numbers in use. */
  order: number;
  Component: ComponentType;
}

/** What an area brings: small, loaded with the app, while its screens come when the first of them opens. */
export interface Area<Screens extends string = string> {
  name: string;
  /** The screens by the routes that show them. */
  screens: readonly (RouteKey & Screens)[];
  load: () => Promise<{ screens: Record<Screens, ComponentType> }>;
  /** Handled for as long as the app runs. */
  handlers?: BusHandlers;
  /** Drawn over every screen. */
  overlays?: Overlay[];
  /** Called once when the app starts; for what must work before anything is drawn. */
  start?: () => void;
}

export const defineArea = <Screens extends RouteKey>(area: Area<Screens>): Area<Screens> => area;
