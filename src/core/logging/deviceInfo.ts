import { log } from '@/core/logging/log';
import { device } from '@/platform/device';

/** For analytics and bug reports. */
export async function generateDeviceInfo() {
  const info = { timestamp: Date.now(), ...(await device.facts()) };
  log.debug('generateDeviceInfo :: ', info);
  return info;
}

/** What to call this device: "Pixel 8", or "Samsung Anna's phone" where the name doesn't tell the brand. */
export async function getBrowserInfo() {
  const { brand, device_name: name } = await generateDeviceInfo();
  const known = !brand || name?.toLowerCase().includes(brand.toLowerCase());
  return { name: known ? (name ?? '') : [brand, name].filter(Boolean).join(' ') };
}
