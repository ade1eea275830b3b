import { messageService } from '@/core/bus/messageService';
import { speakToChannel } from '@/core/socket/socketClient';
import { dispatch, getState } from '@/core/store/access';
import { mirunTalkActions } from '@/core/store/mirunTalk';
import { socketActions } from '@/core/store/socket';

const current = () => getState().socket.screenshareChannel;
const setRoom = (room: string) => dispatch(socketActions.setScreenshareChannel(room));

/** Open calls for a phone and sessions with one; while a call becomes a session there are two. */
let taken = 0;

/** Where the user and a resident's side speak about the resident's phone: one room at a time, since no message names its own. */
export const screenshareRoom = {
  join(uuid: string) {
    screenshareRoom.leave();
    const room = `resident_relative_channel_${uuid}`;
    setRoom(room);
    messageService.send({ type: 'JOIN_SOCKET_ROOM', payload: room });
  },
  leave() {
    const room = current();
    if (!room) return;
    setRoom('');
    dispatch(mirunTalkActions.setFeaturesSupported(null));
    messageService.send({ type: 'LEAVE_SOCKET_ROOM', payload: room });
  },
  say(type: string, payload: object) {
    const senderId = getState().user.profile?.id ?? '';
    if (current()) speakToChannel(current(), { type, payload: { ...payload, senderId } });
  },
  tell: (status: 'received' | 'declined' | 'cancelled') =>
    screenshareRoom.say('RESIDENT_RELATIVE_SS_STATUS', { status }),

  /** A call or a session: another request would take its room away. Gives back how to end that. */
  take() {
    taken += 1;
    return () => {
      taken -= 1;
    };
  },
  isTaken: () => taken > 0,
};
