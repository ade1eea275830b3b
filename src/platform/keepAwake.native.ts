import { requireOptionalNativeModule } from 'expo';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { AppRegistry } from 'react-native';

import type { KeepAwake, KeepTimers } from './keepAwake.types';

/** Our own, in modules/; iOS has no need for it. */
const callWindow = requireOptionalNativeModule<{ callIsOn(isOn: boolean): void; startTask(name: string): void }>(
  'CallWindow',
);
// Android may have ended the scripts during a call, and start them again in the same process.
callWindow?.callIsOn(false);

export const keepAwake: KeepAwake = (reason) => {
  callWindow?.callIsOn(true);
  const started = activateKeepAwakeAsync(reason).catch(() => {});
  return () => {
    callWindow?.callIsOn(false);
    void started.then(() => deactivateKeepAwake(reason)).catch(() => {});
  };
};

const TASK = 'timers';
/** A task that starts late, when its reason has gone, ends at once. */
let done = Promise.resolve();
AppRegistry.registerHeadlessTask(TASK, () => () => done);

export const keepTimers: KeepTimers = () => {
  let finish = () => {};
  done = new Promise((resolve) => {
    finish = resolve;
  });
  callWindow?.startTask(TASK);
  return finish;
};
