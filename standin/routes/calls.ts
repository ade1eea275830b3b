import { sessionId } from '../chatEvents';
import { ok, type Call, type Route } from '../http/route';

/** The key "local" tells the app to connect both sides itself, without a video provider. */
const session = ({ input }: Call) => ({ api_key: 'local', session_id: sessionId(input.chat_message_id ?? ''), token: `local-${input.chat_message_id}` });

export const callRoutes: Route[] = [
  ['POST /v2/get_session', 'user', session],
  ['POST /v3/get_session', 'user', session],
  ['POST /generate_token_and_notify', 'user', ok],
  ['POST /v2/generate_token_and_notify', 'user', ok],
  ['POST /elder_care/control/commands', 'user', ok],
  ['POST /elder_care/resident_relative/send_message', 'user', ok],
  ['POST /elder_care/resident_users/notify', 'user', ok],
];
