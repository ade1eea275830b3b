import type { KeyValueStore } from './keyValueStore.types';

const mockValues = new Map<string, string>();
let mockLocked = false;
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockValues.get(key) ?? null,
  deleteItemAsync: async (key: string) => void mockValues.delete(key),
  async setItemAsync(key: string, value: string) {
    if (mockLocked) throw new Error('The phone is locked');
    if (Buffer.byteLength(value) > 2048 || !/^[\w.-]+$/.test(key))
      throw new Error('The secure store takes no such value');
    mockValues.set(key, value);
  },
}));

/** As after a new start of the app. */
function started(): KeyValueStore {
  let store!: KeyValueStore;
  jest.isolateModules(() => {
    store = (jest.requireActual('./keyValueStore.native') as { keyValueStore: KeyValueStore }).keyValueStore;
  });
  return store;
}

it.each([
  ['mirunUser', 'a'.repeat(5000)],
  ['chat/12 é', 'Zoë 👵 '.repeat(1000)],
  ['env', ''],
])('keeps under "%s" what the phone’s secure store takes in pieces only', async (key, text) => {
  const store = started();
  await Promise.all([store.set(key, 'x'.repeat(9000)), store.set(key, text)]);
  expect([await store.get(key), await started().get(key)]).toEqual([text, text]);
  await started().set(key, 'short');
  expect(mockValues.size).toBe(1);
  await store.remove(key);
  expect([mockValues.size, await store.get(key), await started().get(key)]).toEqual([0, null, null]);
});

it('gives no text of which a piece is missing, and writes again after a write that failed', async () => {
  const store = started();
  await store.set('mirunUser', 'a'.repeat(5000));
  mockValues.delete('mirunUser.1');
  expect(await started().get('mirunUser')).toBeNull();
  mockLocked = true;
  await expect(store.set('mirunUser', 'b')).rejects.toThrow('locked');
  mockLocked = false;
  await store.set('mirunUser', 'c');
  expect(await started().get('mirunUser')).toBe('c');
});

it('keeps what a long text lies in apart from other keys', async () => {
  const user = 'a'.repeat(5000);
  await started().set('mirunUser', user);
  await started().set('mirunUser.1', 'a notice from outside');
  expect(await started().get('mirunUser')).toBe(user);
});
