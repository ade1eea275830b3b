import { localService, signIn } from '@/testing/localService';

import { createRequest } from './createRequest';

const standin = localService('maple-court');

test('a request of several lines is known again when its answer was lost', async () => {
  await signIn('staff@example.com');
  const fields = { resident_id: '206', assist_tile_id: '1002', assist_tile_response_id: '1105' };
  const route = '/elder_care/residents/new_assist_request/v2';
  await standin.control.fail({ path: route, lost: true, times: 1 });
  const chat_message_body = 'Two shirts.\nBlue ones. ';
  expect(await createRequest('form', { ...fields, chat_message_body })).toMatchObject({ ok: true });
  expect((await standin.control.requests()).filter(({ path }) => path === route)).toHaveLength(1);
});
