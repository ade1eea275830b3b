import { boxCommandApi } from '@/core/api/boxCommandApi';
import { messageService } from '@/core/bus/messageService';
import type { Id } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { socketActions } from '@/core/store/socket';

interface KeyPress {
  key: string;
  action: 'keydown' | 'keyup';
}

/** Steers the phone beside a TV through its box, in the box's own socket room. */
export function phoneSession(ccId: Id) {
  const room = `vantix_${ccId}`;
  const say = (command: 'phone_session' | 'phone_control', data: unknown) =>
    dispatch(
      socketActions.broadcastMessage({
        chId: room,
        type: 'control',
        payload: { command, data, switch_id: '' },
        // A pointer that moves late moves something else.
        expires: command === 'phone_control',
      }),
    );
  const pointer = { width: 0, height: 0, speed: 0.75 };
  return {
    /** The phone's resolution, and how fast the pointer follows. */
    setPointer: (settings: typeof pointer) => void Object.assign(pointer, settings),
    start() {
      messageService.send({ type: 'JOIN_SOCKET_ROOM', payload: room });
      void boxCommandApi.sendCommand({ command: 'phone_session', data: 'start' }, ccId);
    },
    share: (on: boolean) => say('phone_session', on ? 'connect' : 'disconnect'),
    end({ shared = true } = {}) {
      if (shared) say('phone_session', 'disconnect');
      say('phone_session', 'stop');
      messageService.send({ type: 'LEAVE_SOCKET_ROOM', payload: room });
    },
    mouse: (properties: unknown) => say('phone_control', { op: 'mouse', properties }),
    key: (payload: KeyPress) => say('phone_control', { op: 'keyboard', properties: { type: 'keyboard', payload } }),
  };
}
