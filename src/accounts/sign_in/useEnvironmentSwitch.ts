import { useState } from 'react';

import type { EnvName } from '@/core/config/runtime';
import { selectEnvironment } from '@/core/http/clients';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';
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
    dispatch(
      userActions.openPopupAlert({ version: 2, type: 'success', heading: 'Env Change', body: [`Env set to ${name}`], submitTxt: 'OK' }),
    );
    return true;
  });
}
