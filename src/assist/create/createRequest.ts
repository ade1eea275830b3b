import { assistRequestApi } from '@/core/api/assistRequestApi';
import { createOnce } from '@/core/http/createOnce';
import type { AssistRequest } from '@/core/records/assist';
import { sameId, sameText } from '@/core/records/common';
import { getState } from '@/core/store/access';

type Fields = Parameters<typeof assistRequestApi.createRequest>[0];

/** Nobody is sent twice because an answer was lost: the resident's list tells whether the request is there. */
export function createRequest(key: string, fields: Fields) {
  const { known, loaded } = getState().assist.register;
  const create = () => assistRequestApi.createRequest(fields);
  // `createOnce` needs the list of open requests, and a call for help doesn't wait for one.
  if (!loaded) return create();
  return createOnce<AssistRequest>({
    key,
    create,
    known: known.map(({ request }) => request),
    async list() {
      const query = { page: 1, per_page: 30, assigned: 'all', with_chat_rooms: false, closed: false } as const;
      const answer = await assistRequestApi.getAssistRequests({ ...query, resident_id: fields.resident_id });
      return answer.ok ? { ok: true, data: answer.data.data } : answer;
    },
    isSent: ({ assist_tile_id: tile, assist_tile_response_id: task, message }) =>
      sameId(tile, fields.assist_tile_id) &&
      sameId(task || 0, fields.assist_tile_response_id) &&
      sameText(message, fields.chat_message_body),
  });
}
