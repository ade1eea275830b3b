import { isUserAnAdmin } from '@/core/access/roles';
import type { BusHandlers } from '@/core/bus/useBus';
import { fetchAdminSwitches, fetchNonAdminRoomStatus, getResidents } from '@/core/community/loadCommunity';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { isLookedAt } from '@/core/store/lookedAt';
import { searchesResidentsSelector, userActions } from '@/core/store/user';
import { unhold } from '@/core/time/unhold';
import { fetchResRooms, loadAssistTiles, loadWellnessChecks } from '@/dashboard/shared/loadDashboard';

import { loadCallStates } from '../community/initCommunity';

/** What a start has loaded isn't loaded again when the app begins to hear, unless that took longer than this. */
const START = 10_000;
/** A user who turned to the app within this time gets what was missed at once. */
const JUST_NOW = 30_000;
/** Other phones load within this time: after a server's restart all hear again at the same moment. */
const SPREAD = 3000;

let signedInAt = 0;
let lookedAtSince = 0;
/** The newest of `socket.hearings` after which events may have been missed. */
let returned = 0;

function catchUp() {
  if (isLookedAt(getState()) && returned > getState().user.syncApp) dispatch(userActions.setSyncApp(returned));
}

function hear(hearings: number) {
  returned = 0;
  if (hearings === 0) return;
  if (isUserAnAdmin(getState().user.profile?.role)) void loadCallStates();
  if (hearings === 1 && Date.now() - signedInAt < START) return;
  returned = hearings;
  unhold(setTimeout(catchUp, Date.now() - lookedAtSince < JUST_NOW ? 0 : Math.random() * SPREAD));
}

/** Where the residents live is asked anew: relatives don't hear of it when the staff move somebody. */
async function reloadFamily(communityId: Id) {
  await getResidents(communityId);
  const { resident, status } = getState();
  if (status.residentsStatus === 'error') fetchNonAdminRoomStatus(resident.residents);
}

/** What the store holds of the community; screens ask for the rest themselves. */
function reload() {
  const { status, user } = getState();
  if (!user.profile) return;
  if (!isUserAnAdmin(user.profile.role)) {
    void reloadFamily(user.selectedCommunityId);
    return;
  }
  void fetchAdminSwitches();
  void loadAssistTiles();
  if (status.wellnessStatus) void loadWellnessChecks();
  // In a community where staff search for residents, the store holds only those who were found.
  if (status.residentsStatus && !searchesResidentsSelector(getState())) void fetchResRooms();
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

/** Makes up for missed events: what shows is loaded anew once the app hears again and somebody looks at it. */
export function followConnection() {
  followStore(
    ({ user }) => user.profile?.auth_token,
    () => {
      signedInAt = Date.now();
    },
  );
  followStore(isLookedAt, () => {
    lookedAtSince = Date.now();
    catchUp();
  });
  followStore(({ socket }) => socket.hearings, hear);
  followStore(
    ({ user }) => user.syncApp,
    (raised) => {
      if (raised > 0) reload();
    },
  );
}
