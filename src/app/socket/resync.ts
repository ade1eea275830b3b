import { isUserAnAdmin } from '@/core/access/roles';
import { fetchAdminSwitches, fetchNonAdminRoomStatus } from '@/core/community/loadCommunity';
import { dispatch, getState } from '@/core/store/access';
import type { ConnectionState } from '@/core/store/socket';
import { followStore } from '@/core/store/followStore';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/utils/timing';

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

async function reload() {
  const { user, resident } = getState();
  const staff = isUserAnAdmin(user.profile?.role);
  if (user.profile && !staff) fetchNonAdminRoomStatus(resident.residents);
  // Screens load anew when they see the counter raised, so it has to stand until they are drawn.
  await Promise.all([user.profile && staff && fetchAdminSwitches(), wait(0)]);
  // Once the screens have seen it too: they are drawn after this.
  setTimeout(() => dispatch(userActions.resetSyncApp()));
}

/** Events that the socket missed are made up for: the app and its screens load anew once it is back and looked at. */
export function followConnection() {
  followStore(({ socket }) => socket.connectionState, (state) => {
    if (troubles.includes(state)) missedEvents = true;
    if (state === 'reconnected') catchUp();
  });
  followStore(({ user }) => user.appVisibilityState, catchUp);
  followStore(({ user }) => user.syncApp, (raised) => {
    if (raised > 0) void reload();
  });
}
