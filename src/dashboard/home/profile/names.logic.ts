import type { LinkedResident } from '@/core/records/residents';

/** Families see the name that they gave, with the real one below; staff see the real one. */
export function namesOf({ name, nick_name, resident_name = name }: LinkedResident, staff: boolean) {
  if (staff || !nick_name) return { large: name };
  return { large: nick_name, small: resident_name === nick_name ? undefined : resident_name };
}
