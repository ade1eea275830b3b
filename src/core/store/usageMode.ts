import { declareSlice } from './declareSlice';

/** What the server says about the usage modes, which dialogs about the microphone use too. */
export const usageMode = declareSlice({
  name: 'usageMode',
  scope: 'community',
  initial: { usageModeInfo: [] as Record<string, unknown>[] },
});

export const usageModeAction = usageMode.actions;
