import { USAGE_MODE } from '@/core/config/options';
import type { UsageMode } from '@/core/records/residents';
import type { sourceDevices } from '@/core/records/rooms';

type Device = sourceDevices[number]['devices'][number];

export const isSetTopBox = ({ category }: Device) => category === 'STB' || category === 'stb';
export const devicesOf = (room: sourceDevices[number]) => room.devices ?? [];

/** Newer boxes: exactly one device each, which must be a set-top box for remotes that change channels. */
export const isPassiveConfigurable = (rooms: sourceDevices, mode: UsageMode) =>
  rooms.every((room) => devicesOf(room).length === 1) &&
  (mode === USAGE_MODE.PASSIVE || rooms.flatMap(devicesOf).every(isSetTopBox));

/** Older boxes: never two devices at one, and one device somewhere. */
export const isV5PassiveConfigurable = (rooms: sourceDevices) =>
  rooms.every((room) => devicesOf(room).length <= 1) && rooms.some((room) => devicesOf(room).length > 0);

/** The only fault is that devices are missing. */
export const lacksOnlyDevices = (rooms: sourceDevices, mode: UsageMode) =>
  rooms.some((room) => !devicesOf(room).length) &&
  rooms.every((room) => devicesOf(room).length <= 1) &&
  (mode === USAGE_MODE.PASSIVE || rooms.flatMap(devicesOf).every(isSetTopBox));

/** What saving a chosen mode leads to: some modes need favourites first, or something to be put right at the TV. */
export function nextStep(mode: UsageMode, isFit: boolean): 'save' | 'favorites' | 'notConfigured' {
  if (mode === USAGE_MODE.ALL) return 'save';
  if (!isFit || mode === USAGE_MODE.SIX_BUTTON_PASSIVE_MODE) return 'notConfigured';
  return mode === USAGE_MODE.SIMPLIFIED_PASSIVE ? 'favorites' : 'save';
}
