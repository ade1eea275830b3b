/*
 * Answers bus events for a signed-in user: account events reload data or drop the socket, room
 * events join or leave socket rooms, and notices open a toast. The maps declared here keep no
 * state; the profile and the selected community are read from the store at the moment an event
 * arrives.
 */
import type { BusHandlers } from '@/core/bus/useBus';
import { getResidents } from '@/core/community/loadCommunity';
import { handleSwitchInstallSocket } from '@/core/community/switchInstall';
import { disconnectSocket, leaveRoom } from '@/core/socket/socketClient';
import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';

import { joinRoom, loadChannels } from '../socket/channels';
import { refusals } from '../socket/resync';
import { loadProfile } from '../start/loadProfile';
import { accountMenus } from './accountMenus';
import { chatCounters } from './chatCounters';
import { offerUpdate } from './sessionHandlers';

const account: BusHandlers = {
  LOGIN: () => void loadChannels(),
  // Drops the connection only; the session itself is ended by the LOGOUT entry in sessionHandlers.
  LOGOUT: () => disconnectSocket(),
  /** A resident was connected to the account. */
  ADD_VTV_USER() {
    const { profile, selectedCommunityId } = getState().user;
    void getResidents(selectedCommunityId);
    void loadProfile(profile?.auth_token);
  },
};

const rooms: BusHandlers = {
  JOIN_SOCKET_ROOM: (room) => void joinRoom(room),
  LEAVE_SOCKET_ROOM: (room) => leaveRoom(room),
  STATE_CHANGE({ cd_type }) {
    if (cd_type === 'SETUP_COMPLETED') handleSwitchInstallSocket();
  },
};

const notices: BusHandlers = {
  // A press on OK returns with ctx 'app', matches neither Update nor Cancel in TOAST_ACTION, and
  // so closes the toast.
  PACKAGE_UPDATE: () =>
    dispatch(
      userActions.openToastAlert({
        txt: 'Community packages updated. Relaunch the app to update.',
        btn1Txt: 'OK',
        ctx: 'app',
      }),
    ),
  APP_UPDATE_FOUND: offerUpdate,
};

/** What the app as a whole does for a signed-in user about what happens; areas bring their own. */
export const handlers: readonly BusHandlers[] = [account, rooms, refusals, notices, chatCounters, accountMenus];
