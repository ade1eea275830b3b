import type { Relative, RelativePermission } from '@/core/records/residents';
import type { InvitedUser } from '@/core/records/user';
import { contains } from '@/core/text/contains';
import { compareNames } from '@/core/text/naturalOrder';

export const isPending = ({ confirmed_at }: InvitedUser) => !confirmed_at;

/** Who hasn't told both names goes by the address. */
export const accountName = ({ first_name, last_name, email }: InvitedUser) =>
  first_name && last_name ? `${first_name} ${last_name}` : (email ?? '').split('@')[0]!;

export const roleOf = ({ owner, admin }: Pick<Relative, 'owner' | 'admin'>) =>
  owner ? 'Primary Administrator' : admin ? 'Administrator' : undefined;

const by = (field: 'name' | 'email') => (a: { user: InvitedUser }, b: { user: InvitedUser }) =>
  compareNames(a.user[field] ?? '', b.user[field] ?? '');

/** Those who have an account by name, the invited ones after them by address. */
export const inOrder = <Account extends { user: InvitedUser }>(accounts: readonly Account[]) => {
  const sorted = [...accounts].sort(by('email'));
  return [
    ...sorted.filter(({ user }) => !isPending(user)).sort(by('name')),
    ...sorted.filter(({ user }) => isPending(user)),
  ];
};

/** Administrators first; before all of them the user's own account. */
export function contactOrder(contacts: readonly Relative[], search: string, ownEmail: string | undefined) {
  const accounts = inOrder(contacts);
  const rows = [
    ...accounts.filter(({ user, admin }) => !isPending(user) && admin === true),
    ...accounts.filter(({ user, admin }) => !isPending(user) && admin === false),
    ...accounts.filter(({ user }) => isPending(user)),
  ].filter(({ user }) => contains(user.name, search) || contains(user.email, search));
  const own = ({ user }: Relative) => ownEmail !== undefined && user.email === ownEmail;
  return [...rows.filter(own), ...rows.filter((row) => !own(row))];
}

export interface CallRights {
  /** The community and the resident take calls from family at all. */
  community: boolean;
  resident: boolean;
  /** Both let such calls connect without an answer. */
  autoConnect: boolean;
  /** The resident's TV takes no calls that have to be answered. */
  passive: boolean;
}

interface PermissionRow {
  on: boolean;
  disabled?: true;
  dimmed?: 'all' | 'subtitle';
  /** Why it can't be changed. */
  note?: 'community' | 'resident' | 'needsCalls';
}

/** How a contact's permission shows; nothing when it can't be had. */
export function permissionRow(
  { key, value }: RelativePermission,
  all: readonly RelativePermission[],
  calls: CallRights,
): PermissionRow | undefined {
  if (key === 'allow_video_call') {
    if (!calls.community) return { on: false, disabled: true, dimmed: 'all', note: 'community' };
    if (!calls.resident) return { on: false, disabled: true, dimmed: 'all', note: 'resident' };
  }
  if (key === 'allow_auto_connect') {
    if (!calls.autoConnect) return undefined;
    const mayCall = all.some((other) => other.key === 'allow_video_call' && other.value === true);
    if (!mayCall && !calls.passive) return { on: false, disabled: true, dimmed: 'all', note: 'needsCalls' };
    if (!mayCall) return { on: value, dimmed: 'subtitle' };
  }
  return { on: value };
}

export type RevokeText = { text: string; admin: false } | { text: Record<string, string>; admin: true };

/** What a contact loses; some of it only the primary administrator hears. */
export const revokeLines = (
  texts: readonly RevokeText[],
  primary: boolean,
  variant: 'dci_owner' | 'mirun_dci_owner',
  names: { residentName: string; linkedRelativeEmail: string },
) =>
  texts
    .filter(({ admin }) => primary || admin === false)
    .map(({ text }) => (typeof text === 'string' ? text : (text[variant] ?? '')))
    .map((text) =>
      Object.entries(names).reduce((line, [name, value]) => line.replace(`\${${name}}`, () => value), text),
    );
