import { clientApi } from '@/core/api/clientApi';
import { log } from '@/core/logging/log';
import { initiateSocket } from '@/core/socket/socketClient';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

import { receive } from './inbound';

let missing = false;

export const joinRoom = (room: string) => initiateSocket(room, receive);

/** Joins the rooms that the server wants the user to hear. */
export async function loadChannels() {
  const answer = await clientApi.getChannels();
  missing = !answer.ok || !answer.data.channels;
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

/** Without the list there are no live events at all. */
export const loadMissingChannels = () => {
  if (missing) void loadChannels();
};

export const forgetChannels = () => {
  missing = false;
};
