import type { BusMap, BusMessage } from '@/core/bus/busMap';
import { type Concerns, isSaidInSession, roomTypes } from '@/core/bus/eventTypes';
import { messageService } from '@/core/bus/messageService';
import { closeGaps } from '@/core/http/closeGaps';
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

function isOfCommunity(community: string, type: string, payload: Payload | undefined) {
  if (type === 'STATE_CHANGE' && !community && payload?.cd_type === 'SETUP_COMPLETED') return true;
  const named =
    type === 'VIDEO_CALL' ? payload?.payload?.facility_id === community : sameId(payload?.facility_id, community);
  return community !== '' && named;
}

function isRinging(type: string, payload: Payload | undefined) {
  const ringing = callSignals()?.ringing();
  const call = payload?.payload;
  if (!ringing || !sameId(call?.payload?.msg_id, ringing.msg_id)) return false;
  return type !== 'VIDEO_CALL_ACCEPTED' || call?.session_id === ringing.session_id;
}

/** Ids become keys of records: one like "__proto__" would reach into every object of the app. */
function hasFalseId(value: unknown, isId = false): boolean {
  if (value === null || typeof value !== 'object') return isId && String(value) in Object.prototype;
  if (Array.isArray(value)) return value.some((item) => hasFalseId(item, isId));
  return Object.entries(value).some(([key, item]) => hasFalseId(item, /ids?$/i.test(key)));
}

/** Relatives can speak in the room of a session, and would speak for the server there. */
function maySay(room: string, type: string, concerns: Concerns, payload: Payload | undefined) {
  const isListed = channelOf(room) !== undefined;
  if (isListed && concerns !== 'callOfRoom') return true;
  return isSaidInSession(type, room) && payload?.cd_type !== 'SETUP_COMPLETED';
}

const channelOf = (room: string) => getState().socket.channels.find(({ channel }) => channel === room);

/** The staff of one community can't speak for another's. */
function isOfAnotherCommunity(room: string, community: string) {
  const { type, id } = channelOf(room) ?? {};
  return type === 'Facility' && Boolean(id) && community !== '' && !sameId(id, community);
}

/** Why a message of a room goes nowhere. */
function refusal(room: string, type = '', payload?: Payload) {
  const concerns = roomTypes.get(type);
  if (!concerns) return 'what no room may say';
  if (!maySay(room, type, concerns, payload)) return 'what this room may not say';
  if (hasFalseId(payload)) return 'an id that is none';
  const isForAll = concerns === 'everyCommunity' || concerns === 'callOfRoom';
  const { selectedCommunityId: community } = getState().user;
  if (!isForAll && (isOfAnotherCommunity(room, community) || !isOfCommunity(community, type, payload)))
    return 'socket for another community';
  if (concerns === 'ringingCall' && !isRinging(type, payload)) return 'a call that does not ring here';
  return undefined;
}

/** Anything can come from a room, also nothing. */
type Heard = { type?: string; payload?: Payload; server_timestamp?: number; sessionId?: string };

/** Puts on the bus what a room says. */
export const receive: RoomHandler = (_, event, room) => {
  const { type, payload, server_timestamp, sessionId } = (event as { data?: Heard } | null)?.data ?? {};
  const reason = refusal(room, type, payload);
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
    payload: closeGaps(payload),
    ...(server_timestamp !== undefined && { server_timestamp }),
    ...(sessionId !== undefined && { sessionId }),
  } as BusMessage);
};
