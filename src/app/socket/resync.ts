import { isUserAnAdmin } from '@/core/access/roles';
import type { BusHandlers } from '@/core/bus/useBus';
import { fetchAdminSwitches, fetchNonAdminRoomStatus, getResidents } from '@/core/community/loadCommunity';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { isDeaf } from '@/core/store/socket';
import { userActions } from '@/core/store/user';

import { loadMissingChannels } from './channels';

let missedEvents = false;

function catchUp() {
  if (getState().user.appVisibilityState !== 'active') return;
  loadMissingChannels();
  if (!missedEvents) return;
  // Until the socket is back, more may be missed.
  missedEvents = isDeaf(getState());
  dispatch(userActions.updateSyncApp());
}

/** Screens load anew too when they see the counter raised: it has to stand until they are drawn. */
const SEEN_AFTER = 500;

/** Where the residents live is asked anew: relatives don't hear of it when the staff move somebody. */
async function reloadFamily(communityId: Id) {
  await getResidents(communityId);
  const { resident, status } = getState();
  if (status.residentsStatus === 'error') fetchNonAdminRoomStatus(resident.residents);
}

function reload() {
  const { profile, selectedCommunityId } = getState().user;
  if (profile && isUserAnAdmin(profile.role)) void fetchAdminSwitches();
  else if (profile) void reloadFamily(selectedCommunityId);
  setTimeout(() => dispatch(userActions.resetSyncApp()), SEEN_AFTER);
}

const PAUSE = 60_000;
let reloadedAt = -Infinity;

/** A refusal tells relatives of a move, or of a TV box that is gone. One that lasts must not load without end. */
export const refusals: BusHandlers = {
  PLACE_REFUSED() {
    const { profile, selectedCommunityId } = getState().user;
    if (!profile || isUserAnAdmin(profile.role) || Date.now() - reloadedAt < PAUSE) return;
    reloadedAt = Date.now();
    void reloadFamily(selectedCommunityId);
  },
};

/** Events that the socket missed are made up for: the app and its screens load anew once it is back and looked at. */
export function followConnection() {
  followStore(
    ({ socket }) => socket.connectionState,
    (state) => {
      if (isDeaf(getState())) missedEvents = true;
      if (state === 'reconnected') catchUp();
    },
  );
  followStore(({ user }) => user.appVisibilityState, catchUp);
  followStore(
    ({ user }) => user.syncApp,
    (raised) => {
      if (raised > 0) reload();
    },
  );
}
