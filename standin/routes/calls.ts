import type { videoSessionRequest } from '../../src/core/records/calls';
import { ok, type Call, type Route } from '../http/route';
import { sessionFor } from '../tv/tvs';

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
  ['POST /elder_care/control/commands', 'user', ok],
  ['POST /elder_care/resident_relative/send_message', 'user', ok],
  ['POST /elder_care/resident_users/notify', 'user', ok],
];
