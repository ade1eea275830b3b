import { isRelative } from '@/core/access/roles';
import type { LinkedResident } from '@/core/records/residents';
import type { UserRole } from '@/core/records/user';

interface Caller {
  role?: UserRole;
  /** Who may call, by the community's settings and by the resident's own. Those of a new resident may not have come. */
  community?: readonly string[];
  own?: readonly string[];
  allowed?: LinkedResident['allow_video_call'];
}

const words: Record<string, string> = {
  admin: 'FROM_ADMIN',
  manager: 'FROM_ADMIN',
  cms_admin: 'FROM_ADMIN',
  staff: 'FROM_STAFF',
};

/** Whether this user may call the resident; undefined while nobody can tell yet. */
export function mayCall({ role = '', community, own, allowed }: Caller): boolean | undefined {
  const family = isRelative(role);
  const option = family ? 'FROM_FAMILY' : words[role];
  if (!option) return true;
  if (!community || !own || (family && allowed === undefined)) return undefined;
  return community.includes(option) && own.includes(option) && (!family || allowed === true);
}

/** The button stays while it is open whether the user may call. */
export const showsVideoCall = (caller: Caller, passive: boolean) => {
  const may = mayCall(caller);
  return may === undefined || (may && !passive);
};
