import { requireOptionalNativeModule } from 'expo';
import { type Directory, File, Paths } from 'expo-file-system';
import { PermissionsAndroid, Platform } from 'react-native';

import type { Files } from './files.types';
import { ownFolder } from './ownFolder';

/** Our own, in modules/. */
const androidDownloads = requireOptionalNativeModule<{ add(path: string, name: string): Promise<string> }>('Downloads');

const pathOf = ({ uri }: File | Directory) => decodeURIComponent(uri.replace('file://', '').replace(/\/$/, ''));
/** Addresses come with one slash or three, and as bare paths. */
const fileAt = (uri: string) => {
  const address = uri.startsWith('/')
    ? uri.split('/').map(encodeURIComponent).join('/')
    : uri.replace(/^file:\/+/, '/');
  return new File(address.startsWith('/') ? `file://${address}` : address);
};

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
    // On iOS the documents show in "Files".
    if (!androidDownloads) return load(request, Paths.document);
    const loaded = await load(request, Paths.cache);
    if (!loaded.ok) return loaded;
    try {
      // Since version 10 every app may add files.
      if (Number(Platform.Version) < 29) await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE');
      return { ok: true, path: await androidDownloads.add(loaded.path, request.name) };
    } finally {
      new File(Paths.cache, request.name).delete();
    }
  },
  keep: (request) => load(request, ownFolder),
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
  documents: pathOf(ownFolder),
  caches: pathOf(Paths.cache),
};
