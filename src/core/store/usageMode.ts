import type { sourceDevices } from '@/core/records/rooms';

import { declareSlice } from './declareSlice';

/** Texts of the usage modes, and what is plugged into the TVs of an apartment. */
export const usageMode = declareSlice({
  name: 'usageMode',
  scope: 'community',
  initial: {
    usageModeInfo: [] as Record<string, unknown>[],
    zorvekUsageModeInfo: [] as Record<string, unknown>[],
    currentSourceDevices: [] as sourceDevices,
  },
  actions: {
    setCurrentSourceDevice(state, devices: sourceDevices) {
      state.currentSourceDevices = devices;
    },
  },
});

export const usageModeAction = usageMode.actions;
