import type { ManagingFacility } from '@/core/api/clientApi';
import { type Id, sameId } from '@/core/records/common';
import type { profile } from '@/core/records/user';
import { getUserObject, type UserDetails } from '@/core/session/session';

interface Parts {
  /** What the profile keeps besides: the token, and the earlier profile when it is built anew. */
  user: Partial<profile>;
  communities: ManagingFacility[];
  details: UserDetails;
  /** The community to stay in; one that the user no longer has gives way to the first. */
  previous?: Id | null;
}

/** The signed-in user, from what the servers know of them. */
export function buildProfile({ user, communities, details, previous }: Parts): profile {
  const selected = communities.find(({ facility }) => sameId(facility.id, previous)) ?? communities[0];
  return {
    ...getUserObject(user, details),
    access_token: user.auth_token,
    role: selected?.roles?.find((role) => typeof role === 'string'),
    facility_id: selected?.facility.id,
    facility_name: selected?.facility.name,
    facilities: communities.map(({ facility, roles }) => ({ ...facility, name: facility.name ?? '', roles })),
  };
}
