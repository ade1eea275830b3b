import { withQuery } from '@/core/api/request';
import { apiRoutes } from '@/core/http/apiRoutes';
import { videoServerClient } from '@/core/http/clients';
import type { VideoSession, videoSessionRequest } from '@/core/records/calls';

const { talk_session } = apiRoutes;

/** The sessions of broadcasts, on the video server. */
export const talkSessionApi = {
  notifyCallee: (session_id: string, request: videoSessionRequest) =>
    videoServerClient.postData(
      withQuery(talk_session.notify, { session_id, chat_message_id: request.payload.msg_id }),
      request,
    ),
  getVideoSession: (request: videoSessionRequest, broadcast: boolean) =>
    videoServerClient.postData<VideoSession>(
      withQuery(broadcast ? talk_session.broadcast : talk_session.video, { chat_message_id: request.payload.msg_id }),
      request,
    ),
};
