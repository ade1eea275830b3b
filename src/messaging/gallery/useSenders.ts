/*
 * Builds the list of senders to filter a gallery by. Staff get the admins of their community,
 * others the relatives of the resident; both go through choicesOf, whose ids are e-mail addresses
 * apart from the entry for everyone.
 */
import { isUserAnAdmin } from '@/core/access/roles';
import { dashboardApi } from '@/core/api/dashboardApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import { staffToPick } from '@/core/records/staffToPick';
import type { InvitedUser } from '@/core/records/user';
import { useRelatives } from '@/core/residents/relatives';
import { useAppSelector } from '@/core/store/appStore';
import { sortedByName } from '@/core/text/naturalOrder';

import { EVERYONE } from './gallery.logic';

const nobody = { ok: true as const, data: { admins: [] } };

/**
 * The user's own address is taken out of the others, so they appear once, as Me. Only the rest is
 * sorted, and someone without a name is shown by address.
 */
function choicesOf(own: string, people: readonly InvitedUser[]) {
  const others = people
    .filter(({ email }) => email && email !== own)
    .map(({ email, name }) => ({ id: email!, name: name || email! }));
  return [{ id: EVERYONE, name: 'Everyone' }, { id: own, name: 'Me' }, ...sortedByName(others)];
}

/** Whose photos and videos can be shown alone. Nobody, until it is known who there is. */
export function useSenders(residentId: Id) {
  const { role, email = '' } = useAppSelector(({ user }) => user.profile) ?? {};
  const community = useAppSelector(({ user }) => user.selectedCommunityId);
  const staff = isUserAnAdmin(role);
  // Hooks must run in each render, so this one is called for relatives too, with an empty result.
  const { data } = useAnswer(
    async () => (staff ? dashboardApi.facilityAllAdmins(community) : nobody),
    community,
    staff,
  );
  const relatives = useRelatives(residentId);
  if (staff)
    return data
      ? choicesOf(
          email,
          staffToPick(data.admins).map(({ user_detail }) => user_detail),
        )
      : [];
  return relatives?.length
    ? choicesOf(
        email,
        relatives.map(({ user }) => user).filter(({ name }) => name),
      )
    : [];
}
