import axios from 'axios';

import { authorization, getUserAgent } from '@/core/http/userAgent';
import { log } from '@/core/logging/log';
import { appStorage } from '@/core/storage/appStorage';
import { files } from '@/platform/files';
import { formFiles } from '@/platform/formFiles';

interface UploadedFile {
  /** Of the form's field. */
  name: string;
  filename: string;
  filepath: string;
  filetype: string;
}
interface UploadOptions {
  /** From 0 to 1. */
  onProgress?: (part: number) => void;
  signal?: AbortSignal;
}
type Done = { success: true };

const UNAVAILABLE = 'Report unavailable/not yet generated.';
const failed = { success: false as const };

/** Names come from servers and from people: none may lead into another folder. */
// eslint-disable-next-line no-control-regex
const safeName = (name: string) => name.replace(/[/\\\u0000-\u001f\u007f]/g, '_');

async function userHeaders(): Promise<Record<string, string>> {
  const user = await appStorage.getUser();
  return {
    ...authorization(user?.access_token ?? ''),
    Accept: 'application/json',
    'User-Agent': getUserAgent(user),
  };
}

async function send(
  copies: UploadedFile[],
  url: string,
  fields: Record<string, string>,
  headers: Record<string, string>,
  method: string,
  { onProgress, signal }: UploadOptions,
) {
  const form = new FormData();
  for (const [key, value] of Object.entries(fields)) form.append(key, value);
  for (const { name, filename, filepath, filetype } of copies)
    formFiles.append(form, name, { name: filename, type: filetype, uri: filepath });
  log.debug('UPLOAD HAS BEGUN!', url);
  const { status } = await axios.request({
    url,
    method,
    headers,
    data: await formFiles.ready(form),
    signal,
    onUploadProgress: ({ progress }) => progress !== undefined && onProgress?.(progress),
  });
  if (status !== 200) throw new Error(`Status ${status}`);
}

/** Files of the phone, to and from servers. */
export const fileHelper = {
  /** Sends copies: the files may grow or go meanwhile. Rejects with `success` false when they didn't arrive. */
  async uploadFile(
    url: string,
    list: UploadedFile[],
    fields: Record<string, string> = {},
    headers: Record<string, string> = {},
    method = 'POST',
    options: UploadOptions = {},
  ): Promise<Done> {
    const copies: UploadedFile[] = [];
    try {
      for (const file of list) copies.push({ ...file, filepath: await files.copy(file.filepath, '.uploading') });
      await send(copies, url, fields, headers, method, options);
      return { success: true };
    } catch (error) {
      log.debug('Upload Error: ', (error as Error).message);
      throw failed;
    } finally {
      for (const { filepath } of copies) await files.remove(filepath).catch(() => {});
    }
  },

  /** A picture for the app itself. */
  async downloadFile(url: string) {
    const { ok, path } = await files
      .keep({ url, name: `vantix${Date.now()}.png` })
      .catch(() => ({ ok: false, path: '' }));
    if (!ok) throw failed;
    return { success: true as const, filepath: path };
  },

  async downloadBinaryFile({ url, name, addHeaders = true }: { url: string; name: string; addHeaders?: boolean }) {
    const fileName = `${Date.now()}_${safeName(name)}`;
    try {
      const { ok, path } = await files.download({
        url,
        name: fileName,
        headers: addHeaders ? await userHeaders() : undefined,
      });
      return { success: ok, message: UNAVAILABLE, filepath: path, fileName: `/${fileName}` };
    } catch {
      throw { ...failed, message: UNAVAILABLE };
    }
  },

  stat: files.stat,
  getLogPath: () => files.documents,
  getDocumentDirectory: () => files.documents,
  getCachesDirectoryPath: () => files.caches,
};

/** The phone's files, for those who send or take in media. */
export const fileSystem = { stat: files.stat, unlink: files.remove };
