/*
 * Checks that the log file on a phone keeps only the lines of its day and its user, also when a
 * request ends after the session. The native `logSink` runs over files in memory: `mockFiles`
 * holds the contents by name, and `MockFile` works on that map. Since lines are written with a
 * delay, the test waits before it reads them.
 */
import axios from 'axios';

import { envConfig } from '@/core/config/envConfig';
import { apiClient } from '@/core/http/clients';
import type { profile } from '@/core/records/user';
import { endSession } from '@/core/session/signOut';
import { appStorage } from '@/core/storage/appStorage';
import { appStore } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { wait } from '@/core/time/wait';

import { forgetLogs, log, logFileName } from './log';

const mockFiles = new Map<string, string>();
class MockFile {
  name: string;
  size = 0;
  constructor(_folder: unknown, name: string) {
    this.name = name;
  }
  get exists() {
    return mockFiles.has(this.name);
  }
  create = () => mockFiles.set(this.name, '');
  delete = () => mockFiles.delete(this.name);
  open = () => ({
    // Adds to what the file holds, so earlier lines stay readable for the checks.
    writeBytes: (bytes: Uint8Array) =>
      mockFiles.set(this.name, mockFiles.get(this.name) + Buffer.from(bytes).toString()),
    close() {},
  });
}
jest.mock('@/platform/logSink', () => jest.requireActual('@/platform/logSink.native'));
jest.mock('@/platform/ownFolder', () => ({
  ownFolder: { list: () => [...mockFiles.keys()].map((name) => new MockFile(undefined, name)) },
}));
// A getter, because `jest.mock` is hoisted above the class: `MockFile` may be read only when a
// file is first used.
jest.mock('expo-file-system', () => ({
  get File() {
    return MockFile;
  },
}));

/** Lines are written a moment later. */
const written = async () => {
  await wait(600);
  return [...mockFiles.values()].join();
};

test('a phone keeps the log of its day and its user, and nothing else', async () => {
  for (const name of ['care_1_1.log', 'care_31_12.log', 'notes.log']) mockFiles.set(name, name);
  log.debug('Ann fell');
  expect(await written()).toContain('Ann fell');
  // 'notes.log' stays because it doesn't end in two numbers as the day files do.
  forgetLogs(logFileName());
  expect([...mockFiles.keys()]).toEqual(['notes.log', logFileName()]);

  await appStorage.store(envConfig.callData, { payload: {} });
  log.debug('Ann fell again');
  appStore.dispatch(userActions.setProfile({ id: '2' } as profile));
  let answerNow!: (response: object) => void;
  // Keeps the request open, so that its answer can come after the session has ended.
  jest.spyOn(axios, 'request').mockReturnValue(new Promise((resolve) => (answerNow = resolve)));
  const late = apiClient.getData('/elder_care/resident');
  await endSession();
  // The order matters: the former user's data arrives after `endSession` and still must not get
  // into the log.
  answerNow({ status: 200, data: { status: 'Ann fell' }, headers: {} });
  expect((await late).ok).toBe(true);
  expect(await written()).not.toContain('Ann fell');
  expect(await appStorage.getItem(envConfig.callData)).toBeNull();
});
