import type { BusMessage } from '@/core/bus/busMap';
import { busOnlyTypes } from '@/core/bus/eventTypes';
import { messageService } from '@/core/bus/messageService';
import { log } from '@/core/logging/log';
import { sameId } from '@/core/records/common';
import type { RoomHandler } from '@/core/socket/socketClient';
import { getState } from '@/core/store/access';

import { noteSmartPlug } from './smartPlugs';

interface Payload {
  facility_id?: string;
  cd_type?: string;
  switch_id?: string;
  payload?: Payload;
}

const everywhere: ReadonlySet<string> = new Set(['RAISE_BUG', 'SWITCH_DETAILS']);

function concerns(community: string, type: string, payload: Payload | undefined) {
  if (type === 'STATE_CHANGE' && !community && payload?.cd_type === 'SETUP_COMPLETED') return true;
  if (everywhere.has(type)) return true;
  if (type === 'VIDEO_CALL') return payload?.payload?.facility_id === community && community !== '';
  return sameId(payload?.facility_id, community);
}

/** Puts on the bus what a room says, unless it speaks of another community or of what only the app itself may say. */
export const receive: RoomHandler = (_, { data }, room) => {
  const { type, server_timestamp, sessionId } = data;
  const payload = data.payload as Payload | undefined;
  if (busOnlyTypes.has(type)) {
    log.warn('APP:: Ignore what only the app itself may say', type, room);
    return;
  }
  if (!concerns(getState().user.selectedCommunityId, type, payload)) {
    log.debug('APP:: Ignore socket for another community', type);
    return;
  }
  if (type !== 'VANTIX') log.debug('socket', room, type, payload);
  if (type === 'MSP_CONNECTED' && payload?.payload?.switch_id) void noteSmartPlug(payload.payload.switch_id, true);
  messageService.send({
    type,
    payload,
    ...(server_timestamp !== undefined && { server_timestamp }),
    ...(sessionId !== undefined && { sessionId }),
  } as BusMessage);
};
