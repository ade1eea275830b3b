import type { BusMap, BusMessage } from '@/core/bus/busMap';
import { busOnlyTypes, ringingCallTypes } from '@/core/bus/eventTypes';
import { messageService } from '@/core/bus/messageService';
import { log } from '@/core/logging/log';
import { forgetOfflinePlug } from '@/core/push/notices';
import { sameId } from '@/core/records/common';
import { callSignals } from '@/core/socket/callSignals';
import type { RoomHandler } from '@/core/socket/socketClient';
import { getState } from '@/core/store/access';

/** What the checks look at; payloads wrap others. */
interface Payload {
  facility_id?: string;
  cd_type?: string;
  switch_id?: string;
  session_id?: string;
  msg_id?: string;
  payload?: Payload;
}

const everywhere: ReadonlySet<string> = new Set(['RAISE_BUG', 'SWITCH_DETAILS']);

function concerns(community: string, type: string, payload: Payload | undefined) {
  if (type === 'STATE_CHANGE' && !community && payload?.cd_type === 'SETUP_COMPLETED') return true;
  if (everywhere.has(type)) return true;
  const named =
    type === 'VIDEO_CALL' ? payload?.payload?.facility_id === community : sameId(payload?.facility_id, community);
  return community !== '' && named;
}

/** Others may answer a call for the user only while it rings here, and only that one. */
function isRinging(type: string, payload: Payload | undefined) {
  const ringing = callSignals()?.ringing();
  const call = payload?.payload;
  if (!ringing || type === 'DISPLAY_INCOMING_CALL' || !sameId(call?.payload?.msg_id, ringing.msg_id)) return false;
  return type !== 'VIDEO_CALL_ACCEPTED' || call?.session_id === ringing.session_id;
}

/** Why a message of a room goes nowhere: anyone in the room may have sent it. */
function refusal(type: string, payload: Payload | undefined) {
  if (busOnlyTypes.has(type)) return 'what only the app itself may say';
  if (!concerns(getState().user.selectedCommunityId, type, payload)) return 'socket for another community';
  if (ringingCallTypes.has(type) && !isRinging(type, payload)) return 'a call that does not ring here';
  return undefined;
}

/** Puts on the bus what a room says. */
export const receive: RoomHandler = (_, { data }, room) => {
  const { type, server_timestamp, sessionId } = data;
  const payload = data.payload as Payload | undefined;
  const reason = refusal(type, payload);
  if (reason) {
    log.debug(`APP:: Ignore ${reason}`, type, room);
    return;
  }
  if (type !== 'VANTIX') log.debug('socket', room, type, payload);
  if (type === 'MSP_CONNECTED' && payload?.payload?.switch_id) void forgetOfflinePlug(payload.payload.switch_id);
  if (type === 'ACCEPT_VIDEO_CALL' || type === 'REJECT_VIDEO_CALL') {
    callSignals()?.takenElsewhere(payload as BusMap['ACCEPT_VIDEO_CALL']);
    return;
  }
  messageService.send({
    type,
    payload,
    ...(server_timestamp !== undefined && { server_timestamp }),
    ...(sessionId !== undefined && { sessionId }),
  } as BusMessage);
};
