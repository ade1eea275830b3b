import { callRoom } from '../chatEvents';
import { notFound } from '../http/route';
import { setCallStatus } from '../routes/chat';
import type { Desk } from './subject';

export const calls = {
  orders: ({ service, accountOf, residentOf }: Desk) => {
    const messageOf = (id: string) => service.world.messages.get(id) ?? notFound();
    return {
      /** The resident calls from the TV: a relative, or the community's staff. */
      call: ({ resident, to }: { resident: string; to?: string }) =>
        service.tvs.callFrom(residentOf(resident), to ? accountOf(to) : undefined),

      /** The TV answers, declines or ends a call. */
      callStatus: ({ chat_message_id, status, reason }: { chat_message_id: string; status: string; reason?: string }) =>
        setCallStatus({ service, world: service.world }, messageOf(chat_message_id), status, reason ? { reason } : {}),

      /** The TV or the app has no network for some seconds of a call; the other side's picture stops. */
      loseNetwork: ({
        chat_message_id,
        side,
        seconds,
      }: {
        chat_message_id: string;
        side: 'tv' | 'app';
        seconds: number;
      }) => service.tvs.cut(chat_message_id, side === 'tv', seconds),

      /** The TV says something to those on the call, such as CAMERA_ACK. */
      inCall: ({
        chat_message_id,
        type,
        payload,
      }: {
        chat_message_id: string;
        type: string;
        payload?: Record<string, unknown>;
      }) =>
        service.send([callRoom(chat_message_id)], type, {
          facility_id: messageOf(chat_message_id).facility_id,
          ...payload,
        }),
    };
  },
};
