import { assistRequestApi } from '@/core/api/assistRequestApi';

type Fields = Parameters<typeof assistRequestApi.createRequest>[0];

async function openRequests(resident_id: string) {
  const query = { page: 1, per_page: 30, assigned: 'all', with_chat_rooms: false, closed: false } as const;
  const answer = await assistRequestApi.getAssistRequests({ ...query, resident_id });
  return answer.ok ? answer.data.data.map(({ id }) => id) : undefined;
}

/** Nobody is sent twice because an answer was lost: the resident's list tells whether the request is there. */
export async function createRequest(fields: Fields) {
  const before = await openRequests(fields.resident_id);
  const answer = await assistRequestApi.createRequest(fields);
  if (answer.ok || answer.reason === 'notSent' || answer.reason === 'rejected' || !before) return answer;
  const now = await openRequests(fields.resident_id);
  return now?.some((id) => !before.includes(id)) ? { ok: true as const, data: {} } : answer;
}
