import type { Device } from './device.types';

const ID = 'browserId';

/** The first pattern that fits: browsers also name those that they descend from. */
const firstOf = (table: Record<string, RegExp>) =>
  Object.entries(table).find(([, pattern]) => pattern.test(navigator.userAgent))?.[0];

const browser = () =>
  firstOf({ Edge: /Edg/, Opera: /OPR/, Firefox: /Firefox|FxiOS/, Chrome: /Chrom|CriOS/, Safari: /Safari/ }) ??
  'Browser';
const system = () =>
  firstOf({
    Android: /Android/,
    iPhone: /iPhone/,
    iPad: /iPad/,
    Windows: /Windows/,
    Mac: /Macintosh/,
    Linux: /Linux/,
  }) ?? 'this device';

export const device: Device = {
  facts: async () => ({
    brand: browser(),
    build_number: null,
    device_id: null,
    device_name: `${browser()} on ${system()}`,
    manufacturer: null,
    max_memory: null,
    model: system(),
    product: null,
    readable_version: null,
    system_version: null,
    total_memory: null,
    type: /Mobi|Android/.test(navigator.userAgent) ? 'Handset' : 'Desktop',
    carrier: null,
  }),
  isTouched: () => window.matchMedia('(pointer: coarse)').matches,
  async uniqueId() {
    const known = localStorage.getItem(ID);
    if (known) return known;
    const id = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) =>
      byte.toString(16).padStart(2, '0'),
    ).join('');
    localStorage.setItem(ID, id);
    return id;
  },
};
