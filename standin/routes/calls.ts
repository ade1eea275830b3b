import type { videoSessionRequest } from '../../src/core/records/calls';
import { ok, refuse, type Call, type Route } from '../http/route';
import type { Command } from '../tv/screens';
import { sessionFor } from '../tv/tvs';
import { isAllowed } from '../world/people';

/** The commands that only those may send who may control the TV. */
const REMOTE = ['control', 'switch', 'favorite_launch', 'snapshot'];

const session = ({ service, input }: Call) => sessionFor(service, input.chat_message_id ?? '');

export const callRoutes: Route[] = [
  ['POST /v2/get_session', 'user', session],
  ['POST /v3/get_session', 'user', session],
  [
    'POST /generate_token_and_notify',
    'user',
    ({ service, json }: Call) => {
      service.tvs.ring(json as videoSessionRequest);
      return ok;
    },
  ],
  [
    'POST /v2/generate_token_and_notify',
    'user',
    ({ service, json }: Call) => {
      service.tvs.show(json as videoSessionRequest);
      return ok;
    },
  ],
  [
    'POST /elder_care/control/commands',
    'user',
    ({ service, world, user, input }: Call) => {
      const command = JSON.parse(input.payload ?? '{}') as Command;
      const roomId = world.boxes.get(input.switch_id)?.room_id ?? '';
      if (REMOTE.includes(command.command) && !isAllowed(world, user, roomId, (link) => link.permissions.control_tv))
        refuse(403, 'You may not control this TV.');
      service.screens.obey(input.switch_id ?? '', command);
      return ok;
    },
  ],
  ['POST /elder_care/resident_relative/send_message', 'user', ok],
  [
    'POST /elder_care/resident_users/notify',
    'user',
    ({ service, input }: Call) => {
      const { status } = JSON.parse(input.payload ?? '{}') as { status?: string };
      if (!status) service.phones.ring(input.uuid ?? '');
      return ok;
    },
  ],
];
