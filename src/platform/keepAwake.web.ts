import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

import type { KeepAwake, KeepTimers } from './keepAwake.types';

export const keepAwake: KeepAwake = (reason) => {
  const started = activateKeepAwakeAsync(reason).catch(() => {});
  return () => void started.then(() => deactivateKeepAwake(reason)).catch(() => {});
};

export const keepTimers: KeepTimers = () => () => {};
