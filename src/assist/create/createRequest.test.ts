import { localService, signIn } from '@/testing/localService';

import { loadRequests } from '../shared/register';
import { createRequest } from './createRequest';

const standin = localService('maple-court');

test('a call for help waits for no list, and is known again when its answer was lost', async () => {
  await signIn('staff@example.com');
  const fields = { resident_id: '206', assist_tile_id: '1002', assist_tile_response_id: '1105' };
  const route = '/elder_care/residents/new_assist_request/v2';
  const create = async (chat_message_body: string) => {
    await standin.control.fail({ path: route, lost: true, times: 1 });
    const before = (await standin.control.requests()).length;
    const answer = await createRequest('form', { ...fields, chat_message_body });
    return { ...answer, paths: (await standin.control.requests()).slice(before).map(({ path }) => path) };
  };
  expect(await create('A towel.')).toMatchObject({ ok: false, reason: 'unanswered', paths: [route] });
  await loadRequests();
  const list = '/elder_care/facilities/assist_requests';
  expect(await create('Two shirts.\nBlue ones. ')).toMatchObject({ ok: true, paths: [route, list] });
});
