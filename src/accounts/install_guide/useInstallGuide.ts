/*
 * Collects what the install guide shows and watches for the end of the setup. Texts, booking and
 * installation go back to the views, while the resident's boxes go into the store. Each time the
 * app becomes active, the installation is loaded again and the install status is checked. A
 * completed setup reported over the bus can end the guide as well, and `firstTime` decides where
 * it leads.
 */
import { useEffect, useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { clientApi } from '@/core/api/clientApi';
import { residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { checkSwitchInstallStatus } from '@/core/community/switchInstall';
import type { EnvName } from '@/core/config/runtime';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import { useResident } from '@/core/residents/useResident';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import { firstRoute, startOn } from '../shared/navigationGuard';
import type { Instructions, SwitchInstallationInfo } from './installGuide.logic';

type Step = 'init' | 'makeSure' | 'connect' | 'duringCall' | 'professional' | 'makeSureSelfInstall';
type InstallGuideTexts = Partial<Record<Step, Instructions>> & {
  url?: Partial<Record<EnvName, { finishAnswering?: string }>>;
};

/** Its TV boxes tell which instructions fit. */
async function loadControlCenters(residentId: string) {
  // An empty list is handled like a failed request: the store keeps the control centers it had.
  const response = await residentApi.getSwitches(residentId);
  if (response.ok && response.data.switches?.length)
    dispatch(navigationActions.setResident({ controlCenters: response.data.switches }));
  else log.debug('loadControlCenters Failure');
}

/** What the guide shows; it ends by itself when the TV box is ready. */
export function useInstallGuide() {
  // Decides how the guide ends: on 'PROFILE_CREATED_SCREEN' when true, otherwise possibly with a
  // new start on `firstRoute`.
  const { firstTime = false } = useRouteParams('SWITCH_INSTALL_DEVICE');
  const { profile, switchInstId, switchInSetupResident, switchInSetupSwId, appVisibilityState } = useAppSelector(
    ({ user }) => user,
  );
  const { isZorvekSwitch } = useResident();
  const active = appVisibilityState === 'active';

  const { texts = {} } = useServerTexts<InstallGuideTexts>('switch_install');
  const { data: schedule } = useAnswer(() => appServerApi.scheduleEvent(profile?.email ?? ''), profile?.email);
  const [installation, setInstallation] = useState<SwitchInstallationInfo>();

  // Whoever answered the questions in the browser finds the result on coming back.
  useEffect(() => {
    // Waits until the app is active and the id is known; a change of either runs the effect again.
    // A failed answer leaves the last installation in place, so the view doesn't fall back to the
    // questions.
    if (!active || !switchInstId) return;
    void clientApi
      .getInstallationDetails({ id: switchInstId })
      .then((answer) => answer.ok && setInstallation(answer.data));
  }, [active, switchInstId]);
  useEffect(() => {
    if (switchInSetupResident) void loadControlCenters(switchInSetupResident);
  }, [switchInSetupResident]);

  const checkSwitchConfiguredState = async () => {
    // Serves both the return to the app and the bus event, so the facility is read from the store
    // at the time of the call. Without `firstTime` the check still runs but doesn't navigate from
    // here.
    const installing = await checkSwitchInstallStatus(getState().user.profile?.facility_id ?? '');
    if (!installing && firstTime) navigateTo('PROFILE_CREATED_SCREEN');
  };
  useEffect(() => {
    if (active) void checkSwitchConfiguredState();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [active]);

  useBus({
    STATE_CHANGE: (change) => {
      // Other changes, and an event without content, are ignored.
      if (change?.cd_type !== 'SETUP_COMPLETED') return;
      // With `firstTime` the status is asked for again before moving on. Otherwise only a profile
      // with a `launch_count` of 0 starts anew, and `String` lets the number 0 and the text '0'
      // count alike.
      if (firstTime) void checkSwitchConfiguredState();
      else if (String(getState().user.profile?.launch_count) === '0') startOn(firstRoute({ installing: false }));
    },
  });

  // `booking` is the last entry of the collection and undefined if the request failed or the
  // collection is empty, so the views can take its mere presence to mean that a call is booked.
  return {
    texts,
    installation,
    booking: schedule?.success ? schedule.response?.collection?.at(-1) : undefined,
    zorvek: isZorvekSwitch(switchInSetupSwId),
  };
}

/**
 * Derived from the hook, so a field added to its result reaches the props of the views without a
 * second declaration.
 */
export type InstallGuide = ReturnType<typeof useInstallGuide>;
