import * as v from 'valibot';

import { runtime } from '@/core/config/runtime';
import type { Room } from '@/core/records/rooms';
import type { pickedImage } from '@/ui/media/pickedImage';

export const MOST_CHARACTERS = { display_name: 25, number: 6, phone_number: 10 };

export const spacePreferences = [
  { id: 'Notifications', name: 'Enable Notifications' },
  { id: 'TV_ON', name: 'Enable TV Turn On' },
] as const;
export type SpacePreference = (typeof spacePreferences)[number]['id'];

export const roomTypes = [
  { id: 1, name: 'Resident' },
  { id: 2, name: 'Community' },
] as const;
export type RoomType = (typeof roomTypes)[number];

export const preferencesOf = ({ notification_preferences }: Pick<Room, 'notification_preferences'>) =>
  (notification_preferences?.split(',') ?? []).filter((id): id is SpacePreference =>
    spacePreferences.some((preference) => preference.id === id),
  );

export interface SpaceForm {
  display_name: string;
  number: string;
  phone_number: string;
  /** Only a new one. */
  profile_picture: pickedImage | null;
}

export const formOf = ({ display_name, number, phone_number }: Partial<Room> = {}): SpaceForm => ({
  display_name: display_name ?? '',
  number: number ?? '',
  phone_number: phone_number ?? '',
  profile_picture: null,
});

/** All that is saved of a community space, for `editsOf`: each notification is a field of its own. */
export type SavedSpace = SpaceForm & { [preference in SpacePreference]: boolean };

export const savedSpace = (typed: SpaceForm, chosen: readonly SpacePreference[]): SavedSpace => ({
  ...typed,
  Notifications: chosen.includes('Notifications'),
  TV_ON: chosen.includes('TV_ON'),
});

/** The changes as the server takes them: the notifications go as one list. */
export function requestOf(whole: Partial<SavedSpace>, { Notifications, TV_ON, ...fields }: Partial<SavedSpace>) {
  if (Notifications === undefined && TV_ON === undefined) return fields;
  const chosen = spacePreferences.flatMap(({ id }) => (whole[id] ? id : []));
  return { ...fields, notification_preferences: chosen.join() };
}

export const schema = v.object({
  phone_number: v.pipe(v.string(), v.regex(runtime.phoneRegExp, 'Phone should have 10 digits.')),
});

export function missingIn({ display_name = '', number = '' }: Partial<SpaceForm>) {
  if (!display_name.trim() && !number.trim()) return 'Please enter all fields.';
  if (!display_name.trim()) return 'Please enter valid room name';
  return number.trim() ? undefined : 'Please enter valid room label';
}
