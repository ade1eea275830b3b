/*
 * Follows a picked file from the picker to the server: refusal by ending and size, the community
 * it is sent for, what a sign-out does to it, and how a lost answer differs from a failed upload.
 * The picker is mocked, while requests go to a local service that can be told to delay, fail or
 * lose an answer. Each test starts signed in with the popup closed, and the session ends after it.
 */
import type { communicationDoc } from '@/core/records/community';
import { endSession } from '@/core/session/signOut';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { pickDocument } from '@/platform/documentPicker';
import { localService, signIn } from '@/testing/localService';

import { pickFile, uploadFile, whileWaiting } from './upload';

jest.mock('@/platform/documentPicker', () => ({ pickDocument: jest.fn() }));
jest.mock('@/platform/formFiles', () => jest.requireActual('@/platform/formFiles.web'));

const standin = localService();
const path = '/elder_care/facilities/add_doc';
const wish = { types: [], ending: '.pdf', refusal: 'no', limit: { size: 16_000_000, text: 'large' } };
const pdf = `data:application/pdf;base64,${btoa('%PDF-1.4 /Type/Page')}`;
const photos = { doc_type: 'PHOTOS', content_type: 'file', start_date: null, end_date: null, group_id: 0 } as const;
const select = (id: string) => appStore.dispatch(userActions.setSelectedCommunityId(id));
/**
 * pickFile returns undefined both for a cancelled pick and for a refused file; the popup's text
 * tells which reason staff were given.
 */
const said = () => appStore.getState().user.popupAlert?.body?.[0];

beforeEach(async () => {
  await signIn('staff@example.com');
  appStore.dispatch(userActions.closePopupAlert());
});
afterEach(endSession);

// A file as large as the limit is already too large: 15,999,999 passes and 16,000,000 doesn't.
// Endings are compared in lower case, and a file whose size the picker doesn't give isn't held to
// the limit.
test.each([
  ['Menu.PDF', 15_999_999, undefined],
  ['menu.pdf', 16_000_000, 'large'],
  ['menu.pdf.txt', 10, 'no'],
  ['menu.pdf', undefined, undefined],
])('%s of %s bytes', async (name, size, problem) => {
  jest.mocked(pickDocument).mockResolvedValue({ uri: 'data:,x', name, size });
  expect(Boolean(await pickFile(wish))).toBe(problem === undefined);
  expect(said()).toBe(problem);
});

test('a document stays with the community for which it was picked, and goes nowhere after a sign-out', async () => {
  jest.mocked(pickDocument).mockResolvedValue({ uri: pdf, name: 'Garden.pdf' });
  // Both files are picked before the switch to community '2', so facility_id '1' in the request
  // proves that the community is fixed at the pick.
  const [first, second] = [await pickFile(wish), await pickFile(wish)];
  select('2');
  const answer = await whileWaiting('list', () => uploadFile(first!, photos, []));
  expect(answer).toMatchObject({ ok: true, data: { name: 'Garden.pdf' } });
  const sent = (await standin.control.requests()).find((request) => request.path === path);
  expect(sent?.fields).toMatchObject({ facility_id: '1', start_date: 'null', version: '2' });

  await standin.control.fail({ path, delay: 300, times: 1 });
  // Not awaited yet: the delay keeps the request open while the session ends, and the abort turns
  // the result into undefined.
  const sending = uploadFile(second!, photos, []);
  await endSession();
  expect(await sending).toBeUndefined();
});

test('a document that arrived counts as added although its answer was lost, another of its name doesn’t', async () => {
  jest.mocked(pickDocument).mockResolvedValue({ uri: pdf, name: 'Tour.pdf' });
  const upload = async (known: communicationDoc[]) => uploadFile((await pickFile(wish))!, photos, known);
  // The document arrives but its answer doesn't; `isSent` in addDocument then recognises it in the
  // list by its name and other fields.
  await standin.control.fail({ path, lost: true, times: 1 });
  const answer = await upload([]);
  expect(answer).toMatchObject({ ok: true, data: { name: 'Tour.pdf' } });

  // Now a Tour.pdf is in `known` already, so finding it in the list proves nothing about this
  // upload, and the failure stands.
  await standin.control.fail({ path, status: 504, times: 1 });
  expect(await upload([answer!.data as communicationDoc])).toMatchObject({ ok: false, reason: 'unanswered' });
});
