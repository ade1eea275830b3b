import { requireOptionalNativeModule } from 'expo';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { AppRegistry } from 'react-native';

import type { KeepAwake, KeepTimers } from './keepAwake.types';

/** Our own, in modules/; iOS has no need for it. */
const callWindow = requireOptionalNativeModule<{ callIsOn(isOn: boolean): void; keepTimers(isOn: boolean): void }>(
  'CallWindow',
);

export const keepAwake: KeepAwake = (reason) => {
  callWindow?.callIsOn(true);
  const started = activateKeepAwakeAsync(reason).catch(() => {});
  return () => {
    callWindow?.callIsOn(false);
    void started.then(() => deactivateKeepAwake(reason)).catch(() => {});
  };
};

// The module starts and ends it.
AppRegistry.registerHeadlessTask('timers', () => () => new Promise(() => {}));

export const keepTimers: KeepTimers = () => {
  callWindow?.keepTimers(true);
  return () => callWindow?.keepTimers(false);
};
