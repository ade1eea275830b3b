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

/** What a start asks for before the app hears isn't asked for again, unless it took longer than this. */
const START = 10_000;
/** Who has only just turned to the app waits for nothing. */
const JUST_NOW = 30_000;
/** After a server's restart all phones hear again at the same moment. */
const SPREAD = 3000;

let signedInAt = 0;
let lookedAtSince = 0;
/** The last time that the app began to hear again. */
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
  // Where staff search for residents, only those who were found are known.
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

/** What was said while the app didn't hear it is made up for: what shows is loaded anew once it hears again and is looked at. */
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
