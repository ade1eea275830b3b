import { isUserAnAdmin } from '@/core/access/roles';
import { fetchAdminSwitches, fetchNonAdminRoomStatus } from '@/core/community/loadCommunity';
import { dispatch, getState } from '@/core/store/access';
import type { ConnectionState } from '@/core/store/socket';
import { userActions } from '@/core/store/user';
import { followStore } from '@/core/store/followStore';

import { loadMissingChannels } from './channels';

const troubles: readonly ConnectionState[] = ['disconnected', 'connection_error', 'reconnection_error', 'error'];
let missedEvents = false;

function catchUp() {
  if (getState().user.appVisibilityState !== 'active') return;
  loadMissingChannels();
  if (!missedEvents) return;
  missedEvents = false;
  dispatch(userActions.updateSyncApp());
}

function reload() {
  const { user, resident } = getState();
  if (user.profile && isUserAnAdmin(user.profile.role)) void fetchAdminSwitches();
  else if (user.profile) fetchNonAdminRoomStatus(resident.residents);
  dispatch(userActions.resetSyncApp());
}

/** Events that the socket missed are made up for: the app and its screens load anew once it is back and looked at. */
export function followConnection() {
  followStore(({ socket }) => socket.connectionState, (state) => {
    if (troubles.includes(state)) missedEvents = true;
    if (state === 'reconnected') catchUp();
  });
  followStore(({ user }) => user.appVisibilityState, catchUp);
  followStore(({ user }) => user.syncApp, (raised) => {
    if (raised > 0) reload();
  });
}
