import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

import { fileHelper } from './fileHelper';

const tell = (popup: Parameters<typeof userActions.openPopupAlert>[0]) =>
  dispatch(userActions.openPopupAlert({ ...popup, version: 2 }));
const failure = { type: 'error', duration: 10_000 } as const;

async function save(url: string, name: string) {
  const saved = await fileHelper.downloadBinaryFile({ url, name, addHeaders: false }).catch(() => undefined);
  return saved?.success ? saved.filepath : undefined;
}

export async function downloadImage(url: string, name = 'image.png') {
  if (await save(url, name)) tell({ heading: 'Photo saved!', duration: 2000 });
  else tell({ ...failure, heading: 'Download Failure', body: ['Failed to download image. Try again later.'] });
}

const headings = { done: 'Download Success', failed: 'Download Failure.' };

export async function genericFileDownload(url: string, name: string, { done, failed } = headings) {
  const path = await save(url, name);
  if (path) tell({ heading: done, body: [`This file is downloaded in ${path}`], submitTxt: 'OK' });
  else tell({ ...failure, heading: failed, body: ['Failed to download. Try again later.'] });
}
