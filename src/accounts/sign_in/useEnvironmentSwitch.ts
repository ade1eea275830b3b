import { useState } from 'react';

import type { EnvName } from '@/core/config/runtime';
import { tell } from '@/core/dialogs/tell';
import { selectEnvironment } from '@/core/http/clients';
import { appStorage } from '@/core/storage/appStorage';
import type { useHiddenPresses } from '@/ui/widgets/useHiddenPresses';

const environments: EnvName[] = ['preprod', 'beta', 'prod'];

/** The presses on the logo that point the app at other servers. */
export function useEnvironmentSwitch(presses: ReturnType<typeof useHiddenPresses>) {
  // The version label is drawn in the colour of the new environment.
  const [, setChosen] = useState<EnvName>();
  return presses((extraTaps) => {
    const name = environments[extraTaps];
    if (!name) return false;
    selectEnvironment(name);
    void appStorage.storeEnv(name);
    setChosen(name);
    tell('Env Change', `Env set to ${name}`, { type: 'success' });
    return true;
  });
}
