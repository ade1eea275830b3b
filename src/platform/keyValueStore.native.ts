import * as SecureStore from 'expo-secure-store';

import type { KeyValueStore } from './keyValueStore.types';

// A call that reaches a locked phone has to find its user.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

// The secure stores take about 2,000 bytes a value and few characters in a key: longer texts lie in numbered pieces.
// A call is stored under the id that its notice names: no key may be another one's piece.
const PIECE = 1800;
const safeKey = (key: string) => key.replace(/[^\w-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`);
const pieceKey = (key: string, index: number) => (index === 0 ? safeKey(key) : `${safeKey(key)}.${index}`);

const writeQueue = new Map<string, Promise<void>>();
/** Every request asks for the user, and decrypting takes a phone its time. */
const known = new Map<string, string>();

/** One write at a time per key: two overlapping ones would mix their pieces. */
function inTurn(key: string, value: string | null, write: () => Promise<void>) {
  const work = async () => {
    known.delete(key);
    await write();
    if (value !== null) known.set(key, value);
  };
  const next = (writeQueue.get(key) ?? Promise.resolve()).catch(() => {}).then(work);
  writeQueue.set(key, next);
  return next;
}

async function removeFrom(key: string, first: number) {
  for (let index = first; (await SecureStore.getItemAsync(pieceKey(key, index), options)) !== null; index += 1) {
    await SecureStore.deleteItemAsync(pieceKey(key, index), options);
  }
}

async function read(key: string) {
  const first = await SecureStore.getItemAsync(pieceKey(key, 0), options);
  if (first === null) return null;
  const [, count, text = ''] = /^(\d+):([\s\S]*)$/.exec(first) ?? [];
  const pieces = [text];
  for (let index = 1; index < Number(count); index += 1) {
    const piece = await SecureStore.getItemAsync(pieceKey(key, index), options);
    if (piece === null) return null;
    pieces.push(piece);
  }
  return pieces.join('');
}

export const keyValueStore: KeyValueStore = {
  async get(key) {
    await writeQueue.get(key)?.catch(() => {});
    const value = known.get(key) ?? (await read(key));
    // A write that began meanwhile knows better.
    if (value !== null && !known.has(key)) known.set(key, value);
    return value;
  },

  set: (key, text) =>
    inTurn(key, text, async () => {
      const pieces: string[] = [];
      // Cut between characters of up to four bytes each, so that no piece is over the limit.
      let piece = '';
      let size = 0;
      for (const character of text) {
        const bytes = character.codePointAt(0)! < 0x80 ? 1 : 4;
        if (size + bytes > PIECE) {
          pieces.push(piece);
          piece = '';
          size = 0;
        }
        piece += character;
        size += bytes;
      }
      pieces.push(piece);
      for (let index = pieces.length - 1; index > 0; index -= 1) {
        await SecureStore.setItemAsync(pieceKey(key, index), pieces[index]!, options);
      }
      await SecureStore.setItemAsync(pieceKey(key, 0), `${pieces.length}:${pieces[0]}`, options);
      await removeFrom(key, pieces.length);
    }),

  remove: (key) => inTurn(key, null, () => removeFrom(key, 0)),
  onChangeElsewhere() {},
};
