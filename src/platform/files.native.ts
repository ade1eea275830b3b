import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';

import type { Files } from './files.types';

const pathOf = ({ uri }: File | Directory) => decodeURIComponent(uri.replace('file://', '').replace(/\/$/, ''));
/** Addresses come with one slash or three, and as bare paths. */
const fileAt = (uri: string) => {
  const address = uri.startsWith('/')
    ? uri.split('/').map(encodeURIComponent).join('/')
    : uri.replace(/^file:\/+/, '/');
  return new File(address.startsWith('/') ? `file://${address}` : address);
};

/** Android's own downloads folder takes new files of any app; where it doesn't, and on iOS, the app's folder shows in "Files". */
function downloads() {
  const shared = new Directory('file:///storage/emulated/0/Download/');
  return Platform.OS === 'android' && shared.exists ? [shared, Paths.document] : [Paths.document];
}

type Request = Parameters<Files['download']>[0];

async function load({ url, name, headers }: Request, folder: Directory) {
  const target = new File(folder, name);
  try {
    await File.downloadFileAsync(url, target, { headers, idempotent: true });
    return { ok: true, path: pathOf(target) };
  } catch (error) {
    if (target.exists) target.delete();
    // The library tells an answer with another status only by its message.
    if (/status/i.test((error as Error).message)) return { ok: false, path: pathOf(target) };
    throw error;
  }
}

export const files: Files = {
  async download(request) {
    const [first, other] = downloads();
    try {
      return await load(request, first!);
    } catch (error) {
      if (!other) throw error;
      return load(request, other);
    }
  },
  keep: (request) => load(request, Paths.document),
  async stat(uri) {
    const file = fileAt(uri);
    if (!file.exists) throw new Error(`There is no file at ${uri}`);
    return { size: file.size ?? 0, path: pathOf(file) };
  },
  async copy(uri, suffix) {
    const file = fileAt(uri);
    const copy = new File(file.uri + suffix);
    if (copy.exists) copy.delete();
    await file.copy(copy);
    return copy.uri;
  },
  async remove(uri) {
    const file = fileAt(uri);
    if (file.exists) file.delete();
  },
  documents: pathOf(Paths.document),
  caches: pathOf(Paths.cache),
};
