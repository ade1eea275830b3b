import type { FacilityAdmin } from '@/core/records/community';
import { staffToPick } from '@/core/records/staffToPick';

const labels: Record<string, string> = { manager: 'admin', staff: 'staff' };

export interface StaffRow {
  /** The address. */
  id: string;
  name: string;
  email: string;
  role: string;
}

/** The accounts that may take care of requests, with their role behind the name; those without a name come last. */
export const staffRows = (admins: readonly FacilityAdmin[]): StaffRow[] =>
  staffToPick(admins)
    .map(({ access_levels, user_detail: { email = '', first_name, last_name } }) => {
      const person = [first_name, last_name].filter(Boolean).join(' ');
      const role = labels[access_levels?.[0] ?? ''] ?? '';
      const name = `${person}  (${role})`;
      return { key: person ? name : 'zzzz', row: { id: email, name, email, role } };
    })
    .sort((a, b) => a.key.localeCompare(b.key))
    .map(({ row }) => row);
