import { isUserAnAdmin } from '@/core/access/roles';
import { fetchAdminSwitches, fetchNonAdminRoomStatus } from '@/core/community/loadCommunity';
import { dispatch, getState } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import type { ConnectionState } from '@/core/store/socket';
import { userActions } from '@/core/store/user';

import { loadMissingChannels } from './channels';

const troubles: readonly ConnectionState[] = ['disconnected', 'connection_error', 'reconnection_error', 'error'];
let missedEvents = false;

function catchUp() {
  if (getState().user.appVisibilityState !== 'active') return;
  loadMissingChannels();
  if (!missedEvents) return;
  // Until the socket is back, more may be missed.
  missedEvents = troubles.includes(getState().socket.connectionState);
  dispatch(userActions.updateSyncApp());
}

/** Screens load anew too when they see the counter raised: it has to stand until they are drawn. */
const SEEN_AFTER = 500;

function reload() {
  const { user, resident } = getState();
  if (user.profile && isUserAnAdmin(user.profile.role)) void fetchAdminSwitches();
  else if (user.profile) fetchNonAdminRoomStatus(resident.residents);
  setTimeout(() => dispatch(userActions.resetSyncApp()), SEEN_AFTER);
}

/** Events that the socket missed are made up for: the app and its screens load anew once it is back and looked at. */
export function followConnection() {
  followStore(
    ({ socket }) => socket.connectionState,
    (state) => {
      if (troubles.includes(state)) missedEvents = true;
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
