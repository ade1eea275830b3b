import { chatApi } from '@/core/api/chatApi';
import { onBus } from '@/core/bus/useBus';
import { endSession } from '@/core/session/signOut';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/time/wait';
import { localService, signIn } from '@/testing/localService';

import { cancelUpload, sendPhotos, sendVideos } from './uploads';

jest.mock('@/platform/formFiles', () => jest.requireActual('@/platform/formFiles.web'));

const standin = localService();
const path = '/elder_care/chat/send_message';
const waiting = () => appStore.getState().media.photosUploading;
const item = (name: string) => ({ id: '', uri: 'data:image/png;base64,iVBORw0KGgo=', fileName: name, duration: 0 });
const photos = ['one', 'two', 'three'].map(item);

let chatRoomId = '';
let failures: number[] = [];
onBus({ 'chat/photoUploadFailed': (count) => failures.push(count) });

beforeEach(async () => {
  failures = [];
  await signIn('family@example.com');
  const room = await chatApi.getResidentRoom(['201_resident']);
  chatRoomId = room.ok ? room.data.id : '';
});

afterEach(endSession);

const sent = async () =>
  (await standin.control.requests())
    .filter((request) => request.path === path && request.status === 200)
    .map(({ fields }) => [fields.facility_id, fields.group_id]);

test('the first photo that arrives heads the others, also in another community by now', async () => {
  await standin.control.fail({ path, status: 500, times: 1 });
  const sending = sendPhotos({ chatRoomId, photos });
  appStore.dispatch(userActions.setSelectedCommunityId('2'));
  await sending;
  expect(await sent()).toEqual([
    ['1', ''],
    ['1', expect.stringMatching(/\d/)],
  ]);
  expect([waiting(), failures]).toEqual([[], [1]]);
});

test('one taken back before its turn isn’t sent nor missed, one under way is', async () => {
  const before = (await sent()).length;
  await standin.control.fail({ path, delay: 'never', times: 1 });
  const sending = sendPhotos({ chatRoomId, photos });
  const [head, second] = waiting();
  cancelUpload(second!.id);
  expect(waiting()).toHaveLength(2);
  await wait(100);
  cancelUpload(head!.id);
  await sending;
  expect((await sent()).length - before).toBe(1);
  expect(failures).toEqual([1]);
});

test('after a sign-out nothing more is sent, and nobody is told', async () => {
  const before = (await sent()).length;
  await standin.control.fail({ path, delay: 200, times: 1 });
  const sending = sendPhotos({ chatRoomId, photos });
  await endSession();
  await sending;
  expect([(await sent()).length - before, waiting(), failures]).toEqual([0, [], []]);
});

test('videos go out together, and one popup tells which failed and which may have', async () => {
  await standin.control.fail({ path, status: 500, times: 2 });
  await standin.control.fail({ path, lost: true, times: 1 });
  await sendVideos({ chatRoomId, videos: photos });
  expect(appStore.getState().user.popupAlert).toMatchObject({
    heading: 'Upload Failure!!!',
    body: ['2 videos failed to upload.', expect.stringMatching('may not have arrived')],
  });
});
