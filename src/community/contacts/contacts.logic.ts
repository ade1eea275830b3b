import { type Id, sameId } from '@/core/records/common';
import type { Relative, Resident } from '@/core/records/residents';
import type { Connection } from '@/residents/shared/contacts/links';

interface ResidentContacts {
  /** Null: who is gone left a link behind. */
  resident: (Pick<Resident, 'id'> & Partial<Resident>) | null;
  relatives: readonly Relative[] | null;
}

/** Every family account once, by the first of its links, with all residents whom it is linked to. */
export function byAccount(entries: readonly ResidentContacts[]): Relative[] {
  const accounts = new Map<Id, Relative & { residents: Resident[] }>();
  for (const { resident, relatives } of entries) {
    for (const link of relatives ?? []) {
      if (!resident || !link.user) continue;
      const key = String(link.user.id);
      const account = accounts.get(key) ?? { ...link, residents: [] };
      accounts.set(key, account);
      if (account.residents.some(({ id }) => sameId(id, resident.id))) continue;
      const { user: _user, ...rights } = link;
      const { id, name, profile_picture } = resident;
      const connection: Connection = { ...rights, id, name: name ?? '', profile_picture };
      account.residents.push(connection as Resident);
    }
  }
  return [...accounts.values()];
}
