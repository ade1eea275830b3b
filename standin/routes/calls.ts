/*
 * Starts video calls and passes commands to TVs. A call request is checked against the chat
 * message it belongs to, its room and the user's contact there, and only then do the TVs ring or
 * show it. Commands pass a permission check unless they look after the box or report a bad call.
 * Who may call whom is decided by mayCall of the chat routes.
 */
import type { videoSessionRequest } from '../../src/core/records/calls';
import { notFound, ok, refuse, type Call, type Route } from '../http/route';
import type { Command } from '../tv/screens';
import { sessionFor } from '../tv/tvs';
import { contactIdOf, residentContactId } from '../world/chat';
import { maySteer } from '../world/people';
import { mayCall } from './chat';

/**
 * A command that is not listed here needs the permission from maySteer, and so does a missing one,
 * unless its data type marks it as a bug report.
 */
const UPKEEP = ['reboot', 'firmware_upgrade', 're_pair_remote'];

/** All that doesn't look after the box steers the TV. Whoever called may report a bad call to it. */
const steersTv = ({ command, data }: Command) =>
  !UPKEEP.includes(command) && !String((data as { type?: unknown } | null)?.type).startsWith('command: raisebug');

const session = ({ service, input }: Call) => sessionFor(service, input.chat_message_id ?? '');

/** The chat that a call stands in says who may call whom. */
const requestIn = (call: Call) => {
  const { world, user, input } = call;
  const request = call.json as videoSessionRequest | undefined;
  const { id, chat_room_id } = world.messages.get(input.chat_message_id) ?? notFound();
  const room = world.chatRooms.get(chat_room_id) ?? notFound();
  // A request without recipients gives the text 'undefined' instead of an error, and so fails the
  // member check below.
  const callee = String(request?.recipients?.[0]?.id);
  // The caller must be the user's own contact in the room's community. The callee may be named by
  // contact id or by resident id.
  const fits =
    String(request?.payload?.msg_id) === id &&
    request?.caller?.id === contactIdOf(world, user, room.community_id) &&
    [...room.members, room.subject_id].some((one) => one === callee || one === residentContactId(callee));
  // The emergency flag goes in as autoConnects, so an emergency call must also meet the terms of
  // mayAutoConnect.
  if (!fits || !mayCall(call, room, request.payload.emergency)) return refuse(403, 'You may not make this call.');
  return request;
};

export const callRoutes: Route[] = [
  ['POST /v2/get_session', 'user', session],
  ['POST /v3/get_session', 'user', session],
  [
    'POST /generate_token_and_notify',
    'user',
    (call: Call) => {
      call.service.tvs.ring(requestIn(call));
      return ok;
    },
  ],
  [
    'POST /v2/generate_token_and_notify',
    'user',
    (call: Call) => {
      call.service.tvs.show(requestIn(call));
      return ok;
    },
  ],
  [
    'POST /elder_care/control/commands',
    'user',
    ({ service, world, user, input }: Call) => {
      const command = JSON.parse(input.payload ?? '{}') as Command;
      // This relies on refuse throwing, as nothing else keeps the command from reaching obey.
      if (steersTv(command) && !maySteer(world, user, input.switch_id)) refuse(403, 'You may not control this TV.');
      service.screens.obey(input.switch_id ?? '', command);
      return ok;
    },
  ],
  ['POST /elder_care/resident_relative/send_message', 'user', ok],
  [
    'POST /elder_care/resident_users/notify',
    'user',
    ({ service, world, user, input }: Call) => {
      // An unknown uuid yields undefined, which differs from the user's id, so it is refused like
      // a link of someone else.
      if (world.links.get(input.uuid)?.account_id !== user.id) refuse(403, 'This link belongs to someone else.');
      const { status } = JSON.parse(input.payload ?? '{}') as { status?: string };
      // A notification that carries a status is accepted without ringing the phone.
      if (!status) service.phones.ring(input.uuid ?? '');
      return ok;
    },
  ],
];
