import type { FacilityAdmin } from '@/core/records/community';
import type { InvitedUser } from '@/core/records/user';
import { contains } from '@/core/text/contains';

export interface Account {
  user: InvitedUser;
}

/** The community's own people. Who is both administrator and staff is listed with the administrators. */
export interface Accounts {
  admins: Account[];
  staff: Account[];
}

export function accountsOf(all: readonly FacilityAdmin[]): Accounts {
  const withLevel = (level: string) =>
    all.filter(({ access_levels, user_detail }) => user_detail && access_levels?.includes(level));
  const admins = withLevel('manager');
  const listed = (accounts: FacilityAdmin[]) => accounts.map(({ user_detail: user }) => ({ user }));
  return { admins: listed(admins), staff: listed(withLevel('staff').filter((one) => !admins.includes(one))) };
}

export const matches = ({ user: { name, email } }: Account, search: string) =>
  contains(name, search) || contains(email, search);

/** An invitation may also have changed what an existing account may do. */
export const inviteHeading = (message: string) =>
  message.includes('already') ? 'Invite Resent' : message.includes('changed') ? 'Success' : 'Invite Sent';
