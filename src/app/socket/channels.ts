import { clientApi } from '@/core/api/clientApi';
import { log } from '@/core/logging/log';
import { initiateSocket } from '@/core/socket/socketClient';
import { dispatch, getState } from '@/core/store/access';
import { followStore } from '@/core/store/followStore';
import { socketActions } from '@/core/store/socket';

import { receive } from './inbound';

export const joinRoom = (room: string) => initiateSocket(room, receive);

/** Joins the rooms that the server wants the user to hear. */
export async function loadChannels() {
  const token = getState().user.profile?.auth_token;
  const answer = await clientApi.getChannels();
  if (getState().user.profile?.auth_token !== token) return;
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
  dispatch(socketActions.setFacilityChannelMap(Object.fromEntries(communities.map(({ id, channel }) => [id, channel]))));
}

/** Every user has rooms of their own. */
export const followChannels = () =>
  followStore(({ user }) => user.profile?.auth_token, (token) => {
    if (token) void loadChannels();
  });

/** Without the list there are no live events at all: a failed one is asked for again. */
export function loadMissingChannels() {
  const { user, socket } = getState();
  if (user.profile && socket.channels.length === 0) void loadChannels();
}
