import { appStore } from '@/core/store/appStore';
import { localService, openSession } from '@/testing/localService';

import { sendShare } from './sendShare';
import type { sharedItem } from './share.logic';
import { createShareClient } from './shareClient';

jest.mock('@/platform/formFiles', () => jest.requireActual('@/platform/formFiles.web'));
jest.mock('@/platform/videoTool', () => ({ videoTool: { size: async () => undefined } }));

const standin = localService();
const path = '/elder_care/chat/send_message';
const uri = 'data:image/png;base64,iVBORw0KGgo=';
const photo = (name: string): sharedItem => ({ data: `${uri}#${name}`, mimeType: 'image/*', fileName: name });
const items = [
  photo('1.png'),
  photo('2.png'),
  photo('3.png'),
  { data: `${uri}#v`, mimeType: 'video/*', fileName: 'v.mp4' },
  { data: 'https://example.com/show', mimeType: 'text/plain', fileName: 'A show' },
];

test('everything goes out side by side, and what the user took back is neither sent nor missed', async () => {
  const accessToken = await openSession('family@example.com');
  const client = createShareClient({ accessToken, role: 'relative', env: 'prod' });
  const room = await client.getChatRoom('1', '201');
  const stops = new Map(items.map(({ data }) => [data, new AbortController()]));
  stops.get(items[1]!.data)!.abort();
  const done: string[] = [];
  await standin.control.fail({ path: '/elder_care/control/commands', status: 500 });
  expect(
    await sendShare({
      client,
      items,
      lengths: { [items[3]!.data]: 7 },
      communityId: '1',
      resident: { id: '201', name: 'Ann Lee' } as never,
      chatRoomId: room.ok ? room.data.id! : '',
      boxes: [{ id: '501' }],
      user: { id: '1', role: 'relative' },
      stops,
      stopVideos: new AbortController().signal,
      onConverting() {},
      onSent: (data) => done.push(data),
    }),
  ).toMatchObject({ photos: [], videos: [], link: [{ reason: 'rejected' }] });
  expect(done).toHaveLength(4);
  const sent = (await standin.control.requests()).filter((request) => request.path === path);
  const kinds = sent.map(({ fields, status }) => [
    fields.message_type,
    fields.duration,
    Boolean(fields.group_id),
    status,
  ]);
  expect(kinds).toHaveLength(3);
  expect(kinds).toEqual(
    expect.arrayContaining([
      ['image', undefined, false, 200],
      ['image', undefined, true, 200],
      ['video', '7', false, 200],
    ]),
  );
  expect(appStore.getState().user.popupAlert).toBeNull();
});
