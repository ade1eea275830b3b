import { clientApi } from '@/core/api/clientApi';
import { mayComeYet } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import { initiateSocket } from '@/core/socket/socketClient';
import { dispatch, getState } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { socketActions } from '@/core/store/socket';
import { restAfter } from '@/core/time/pauses';
import { network } from '@/platform/network';

import { receive } from './inbound';

export const joinRoom = (room: string) => initiateSocket(room, receive);

let failures = 0;
let underWay: { token?: string; done: Promise<void> } | undefined;

/** Joins the rooms that the server wants the user to hear. A sign-in gives several reasons at once: one request serves all. */
export function loadChannels() {
  const token = getState().user.profile?.auth_token;
  if (!underWay || underWay.token !== token) {
    const request = { token, done: joinAll(token).finally(() => underWay === request && (underWay = undefined)) };
    underWay = request;
  }
  return underWay.done;
}

async function joinAll(token: string | undefined) {
  const answer = await clientApi.getChannels();
  if (getState().user.profile?.auth_token !== token) return;
  failures = mayComeYet(answer) ? failures + 1 : 0;
  if (failures) void restAfter(failures).then(loadMissingChannels);
  if (!answer.ok || !answer.data.channels) {
    log.error('App:: Error retrieving socket channels info:', answer);
    return;
  }
  const { channels } = answer.data;
  dispatch(socketActions.setChannels(channels));
  for (const { type, channel } of channels) {
    void joinRoom(channel);
    if (type === 'UserChat') dispatch(socketActions.setPubsubChannel(channel));
  }
  const communities = channels.filter(({ type, id }) => type === 'Facility' && id !== undefined);
  dispatch(
    socketActions.setFacilityChannelMap(Object.fromEntries(communities.map(({ id, channel }) => [id, channel]))),
  );
}

/** Asks again for a channel list that failed: without it there are no live events at all. */
function loadMissingChannels() {
  const { user, socket } = getState();
  if (user.profile && socket.channels.length === 0) void loadChannels();
}

/** Every user has rooms of their own. */
export function followChannels() {
  followStore(
    ({ user }) => user.profile?.auth_token,
    (token) => {
      if (token) void loadChannels();
    },
  );
  followStore(
    ({ user }) => user.appVisibilityState === 'active',
    (active) => active && loadMissingChannels(),
  );
  network.onReturn(loadMissingChannels);
}
