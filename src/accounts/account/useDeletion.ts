import { useEffect, useState } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { appServerApi } from '@/core/api/appServerApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { selectedCommunity } from '@/core/api/request';
import { residentApi } from '@/core/api/residentApi';
import { tell, tellFailure } from '@/core/dialogs/tell';
import { isGone, isUncertain } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { restartApp } from '@/core/routes/restartApp';
import { useBusy } from '@/core/routes/useBusy';
import { useClose } from '@/core/routes/useClose';
import { signOut } from '@/core/session/signOut';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { socketActions } from '@/core/store/socket';

import { type deleteAccountInfo, type DeletionParams, deletions, fillTexts } from './deletion.logic';

type Texts = ReturnType<typeof fillTexts>;

/** What is lost depends on whether the user is the resident's primary admin. */
async function loadTexts(params: DeletionParams): Promise<Texts | undefined> {
  const { ctx, uuid = '', residentId = '' } = params;
  const info = await appServerApi.getPrefsOptions<deleteAccountInfo>(ctx);
  if (!info.ok) return void log.error('error loading delete_account_info');
  const byAccount = ctx === 'delete_account';
  const owner = await (byAccount
    ? residentApi.userIsprimaryAdmin()
    : residentApi.primaryAdminForResident({ uuid, resident_id: residentId }));
  if (!owner.ok) return void log.error(`error loading ${byAccount ? 'userIsprimaryAdmin' : 'primaryAdminForResident'}`);
  return fillTexts(
    info.data,
    params,
    getState().resident.residents.map(({ name }) => name),
    owner.data.is_primary_admin === true,
  );
}

/** Tells the lists of contacts that are open elsewhere. */
function announce(residentId: string | undefined, community: Id) {
  const recipient = isUserAnAdmin(getState().user.profile?.role) ? undefined : 'user';
  dispatch(socketActions.broadcastMessage({ type: 'COMM_CONTACT_INVITE_UPDATED', community }));
  const payload = { id: residentId };
  dispatch(socketActions.broadcastMessage({ type: 'CONTACT_INVITE_UPDATED', payload, recipient, community }));
}

export function useDeletion(params: DeletionParams) {
  const { ctx, uuid = '', residentId = '' } = params;
  const deletion = deletions[ctx];
  const [texts, setTexts] = useState<Texts>();
  const { busy, cover } = useBusy();
  /** Closes the deleted contact’s page along with this one. */
  const close = useClose(2);

  useEffect(() => {
    void cover(loadTexts(params)).then(setTexts);
    // The parameters of an open screen stay.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const finish = {
    signOut,
    home() {
      dispatch(residentActions.removeResident({ id: residentId }));
      restartApp();
    },
    back(community: Id) {
      announce(residentId, community);
      close();
    },
  };

  const deleteRelative = async () => {
    const community = selectedCommunity();
    const answer = await cover(
      ctx === 'delete_account'
        ? dashboardApi.deleteUser()
        : residentApi.deleteRelative({ uuid, version: 2 }, deletion.next === 'signOut'),
    );
    if (isUncertain(answer) && deletion.next === 'back') announce(residentId, community);
    if (!isGone(answer))
      return tellFailure(answer, 'Error deleting account. Please try again later', 'Delete Account', {
        id: 'deleteAccError',
      });
    // The popups of who leaves go with them: this one comes after.
    await finish[deletion.next](community);
    tell(deletion.heading, deletion.done(params), { id: 'linkDeleted', submitTxt: 'Continue' });
  };

  return { deletion, texts, loading: busy, deleteRelative };
}
