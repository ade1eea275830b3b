import { isUserAnAdmin } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import type { SwitchSetup } from '@/core/records/rooms';
import type { UserRole } from '@/core/records/user';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch, getState } from '@/core/store/access';
import { statusActions } from '@/core/store/status';
import { userActions } from '@/core/store/user';

import { rememberUser } from './asker';
import { getRoomSwitchesState } from './loadCommunity';

const KEY = 'isSwitchInstallInProgress';

/** The first TV box whose set-up has begun; in progress only while none is finished. */
export function unfinishedSetup(setups: readonly SwitchSetup[]) {
  const candidate = setups.find(
    ({ configured_state, current_state }) =>
      ['0', '1'].includes(String(configured_state)) && ['6', '5', '0'].includes(String(current_state)),
  );
  const finished = setups.some(({ configured_state }) => String(configured_state) === '2');
  return { candidate, inProgress: Boolean(candidate) && !finished };
}

/** Whatever happens, screens that wait for the check go on. */
function conclude(inProgress: boolean) {
  dispatch(userActions.setIsSwitchSetupInProgress(inProgress));
  dispatch(statusActions.setSwitchInstallStatus('success'));
}

function skip(reason: string) {
  log.debug('useApp ::', reason);
  conclude(false);
}

async function askServer(communityId: Id, stillWanted: () => boolean) {
  const answer = await dashboardApi.getSwitchesConfiguredState(communityId);
  if (!stillWanted()) return undefined;
  if (!answer.ok) {
    log.debug('Error fetching switches configured state');
    return false;
  }
  const { candidate, inProgress } = unfinishedSetup(answer.data);
  await appStorage.setItem(KEY, String(inProgress));
  dispatch(userActions.setSwitchInstId(candidate?.inst_id ?? ''));
  if (candidate && inProgress) {
    dispatch(userActions.setSwitchInSetupResident(candidate.resident_id));
    dispatch(userActions.setSwitchInSetupSwId(candidate.switch_id));
  }
  return inProgress;
}

/** Whether the TV box of a resident whose account the user owns is still being set up; nothing when that was not asked. */
export async function checkSwitchInstallStatus(
  communityId: Id,
  role: UserRole | undefined = getState().user.profile?.role,
) {
  if (isUserAnAdmin(role)) return skip('skip :: user is admin');
  const stillWanted = rememberUser();
  const answer = await clientApi.getResidents(communityId);
  if (!stillWanted()) return undefined;
  if (!answer.ok) return skip('skip :: get residents failed');

  const links = answer.data.data;
  const owns = links.some(({ owner }) => owner);
  dispatch(userActions.setPrimaryAdmin(owns));
  dispatch(userActions.setContactAdmin(links.some(({ admin }) => admin)));
  if (!owns) return skip('skip :: user is not primary admin');

  log.debug('useApp ::', 'check for switch status');
  const stored = await appStorage.getItem(KEY);
  if (stored && stored !== 'true') {
    log.debug('isSwitchInstallInProgress used from storage');
    conclude(false);
    return false;
  }
  if (stored) dispatch(userActions.setIsSwitchSetupCompleteInThisFlow(true));
  const inProgress = await askServer(communityId, stillWanted);
  if (inProgress !== undefined) conclude(inProgress);
  return inProgress;
}

/** A TV box reported that its set-up is complete. */
export function handleSwitchInstallSocket() {
  void appStorage.setItem(KEY, 'false');
  dispatch(userActions.setIsSwitchSetupInProgress(false));
  void getRoomSwitchesState(getState().resident.residents);
}
