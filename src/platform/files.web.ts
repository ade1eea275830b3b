import type { Files } from './files.types';

const RELEASE_AFTER = 60_000;

async function load({ url, headers }: { url: string; headers?: Record<string, string> }) {
  // Browsers name themselves.
  const { 'User-Agent': _, ...allowed } = headers ?? {};
  const response = await fetch(url, { headers: allowed });
  return response.ok ? URL.createObjectURL(await response.blob()) : undefined;
}

export const files: Files = {
  async download({ name, ...request }) {
    const address = await load(request);
    if (!address) return { ok: false, path: name };
    const link = document.createElement('a');
    link.href = address;
    link.download = name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(address), RELEASE_AFTER);
    return { ok: true, path: name };
  },
  async keep(request) {
    const address = await load(request);
    return { ok: address !== undefined, path: address ?? '' };
  },
  async stat(uri) {
    const { size } = await (await fetch(uri)).blob();
    return { size, path: uri };
  },
  async copy(uri) {
    return URL.createObjectURL(await (await fetch(uri)).blob());
  },
  async remove(uri) {
    // Some addresses end in a name, which the browser doesn't know. A picture may still be on the screen.
    setTimeout(() => URL.revokeObjectURL(uri.replace(/#.*/, '')), RELEASE_AFTER);
  },
  documents: '',
  caches: '',
};
