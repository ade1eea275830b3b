/*
 * Finds accounts by address and works out what an account may see and do. Two sources of rights
 * meet here: a membership makes someone staff of a whole community, while a link ties a relative
 * to one resident and carries its own permissions. The checks ask for the staff role first and
 * turn to links only without one. Nothing is stored here; each call reads the world afresh.
 */
import { permissionsOf } from '../texts/roles';
import { addressKey } from './addresses';
import type { Account, Community, Link, Resident, Role } from './records';
import { settingsOf, type World } from './world';

export const fullName = (account: Account) => `${account.first_name} ${account.last_name}`.trim();

export const accountFor = (world: World, value: string): Account | undefined => {
  // Without the check for an empty key, a value that yields one would match the first account
  // whose email or mobile number yields one too.
  const wanted = addressKey(value);
  return wanted === ''
    ? undefined
    : world.accounts
        .all()
        .find((account) => [account.email, account.mobile_number].some((address) => addressKey(address) === wanted));
};

export const linksOf = (world: World, account: Account): Link[] => world.links.where({ account_id: account.id });

export const linkTo = (world: World, account: Account, residentId: string | undefined): Link | undefined =>
  world.links.find({ account_id: account.id, resident_id: residentId });

/**
 * A link whose resident is no longer in the world is dropped, because flatMap flattens the empty
 * list away.
 */
export const residentsOf = (world: World, account: Account): Resident[] =>
  linksOf(world, account).flatMap((link) => world.residents.get(link.resident_id) ?? []);

export const staffRole = (world: World, account: Account, communityId: string) =>
  world.memberships.find({ account_id: account.id, community_id: communityId })?.role;

/** Staff may do anything for who lives in a room; relatives what their link to one of them allows. */
export const isAllowed = (
  world: World,
  account: Account,
  roomId: string,
  allows: (link: Link) => boolean | undefined,
) =>
  Boolean(staffRole(world, account, world.rooms.get(roomId)?.community_id ?? '')) ||
  linksOf(world, account).some(
    (link) => world.residents.get(link.resident_id)?.room_id === roomId && Boolean(allows(link)),
  );

/** The same for one resident, wherever they live. */
export const isAllowedFor = (
  world: World,
  account: Account,
  residentId: string | undefined,
  allows: (link: Link) => boolean | undefined,
) => {
  if (staffRole(world, account, world.residents.get(residentId)?.community_id ?? '')) return true;
  // Stricter than isAllowed, which accepts a link to anyone living in the room: here it has to be
  // the link to this very resident. A permission that is undefined counts as a no.
  const link = linkTo(world, account, residentId);
  return Boolean(link && allows(link));
};

/**
 * Goes from the box to its room, so a relative with control_tv for one resident may steer each box
 * in that room.
 */
export const maySteer = (world: World, account: Account, boxId: string | undefined) =>
  isAllowed(world, account, world.boxes.get(boxId)?.room_id ?? '', ({ permissions }) => permissions.control_tv);

/** What a role may do; orders can change it. */
export const rolePermissions = (world: World, role: string): Record<string, boolean> => ({
  ...permissionsOf(role),
  ...Object.fromEntries(
    Object.entries(settingsOf(world, 'permissions', role)).map(([name, allowed]) => [name, allowed === 'true']),
  ),
});

/** The communities of an account with its role there: staff by membership, relatives through their residents. */
export const communitiesOf = (world: World, account: Account): { community: Community; role: Role }[] => {
  const relativeIn = new Set(residentsOf(world, account).map((resident) => resident.community_id));
  return world.communities.all().flatMap((community) => {
    // The staff role wins: a manager who is also related to a resident there gets one entry, as
    // manager.
    const role: Role | undefined =
      staffRole(world, account, community.id) ?? (relativeIn.has(community.id) ? 'relative' : undefined);
    return role ? [{ community, role }] : [];
  });
};
