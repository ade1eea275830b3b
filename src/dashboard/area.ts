/*
 * Declares the dashboard's screens, whose code is imported on demand, and its handlers: those of
 * liveStore and one that opens the filter screen.
 */
import { defineArea } from '@/core/routes/area';
import { navigateTo } from '@/core/routes/navigateTo';

import { liveStore } from './shared/liveStore';

export const dashboard = defineArea({
  name: 'dashboard',
  screens: ['RESIDENTS', 'RESIDENT_INDEX', 'RESIDENTS_FILTER_SCREEN', 'RESIDENT_SEARCH', 'FILTERED_RESIDENT_SCREEN'],
  load: () => import('./dashboard.screens'),
  handlers: {
    ...liveStore,
    // Reacts to the ctx that RenderHeader gives its filter bar, and ignores others.
    FILTER_PRESS(_, { ctx }) {
      if (ctx === 'residentDB') navigateTo('RESIDENTS_FILTER_SCREEN');
    },
  },
});
