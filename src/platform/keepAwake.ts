import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the screen on until the returned function is called. Where that can't be, it goes dark as ever. */
export function keepAwake(reason: string) {
  const started = activateKeepAwakeAsync(reason).catch(() => {});
  return () => void started.then(() => deactivateKeepAwake(reason)).catch(() => {});
}
