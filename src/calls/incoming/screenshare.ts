import { screenshareApi } from '@/core/api/screenshareApi';
import { messageService } from '@/core/bus/messageService';
import type { BusHandlers } from '@/core/bus/useBus';
import { type Id, sameId } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { speakToChannel } from '@/core/socket/socketClient';
import { dispatch, getState } from '@/core/store/access';
import { mirunTalkActions } from '@/core/store/mirunTalk';
import { socketActions } from '@/core/store/socket';

type Status = 'received' | 'declined';
const senderId = (): Id => getState().user.profile?.id ?? '';

/** The room in which the resident's TV and the user's devices speak about the request. */
function joinRoom(uuid: string) {
  const room = `resident_relative_channel_${uuid}`;
  dispatch(socketActions.setScreenshareChannel(room));
  messageService.send({ type: 'JOIN_SOCKET_ROOM', payload: room });
}

const say = (status: Status) =>
  speakToChannel(getState().socket.screenshareChannel, {
    type: 'RESIDENT_RELATIVE_SS_STATUS',
    payload: { status, senderId: senderId() },
  });

/** To a TV whose request the phone's call screen shows. */
export const notifyTv = (uuid: string, status: Status) =>
  void screenshareApi.notify({ uuid, senderId: senderId(), status });

export function openScreenshare(uuid: string) {
  joinRoom(uuid);
  navigateTo('SCREENSHARE', { outgoing: false });
}

export const declineScreenshare = () => say('declined');

/** What happens to the request that the dialog shows. */
export const screenshareHandlers = (show: (uuid: string) => void): BusHandlers => ({
  RESIDENT_RELATIVE_SS({ uuid }) {
    joinRoom(uuid);
    say('received');
    show(uuid);
  },
  RESIDENT_RELATIVE_SS_STATUS({ status, senderId: sender, featuresSupported }) {
    if (sameId(sender, senderId())) return;
    if (status === 'cancelled') show('');
    if (status === 'joined') dispatch(mirunTalkActions.setFeaturesSupported(featuresSupported as never));
  },
});
