import type { Id } from '@/core/records/common';
import type { CareSetting } from '@/core/records/community';
import type { Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { contains } from '@/core/text/contains';
import { sortedBy } from '@/core/text/naturalOrder';

import { careSettingOf } from '../../shared/careSettingOf';
import type { GroupDraft } from '../editor/drafts';

const apartment = { id: 'room_number', name: 'Apartment' };
const name = { id: 'name', name: 'Name' };
const ticks = [apartment, name, { id: 'selected', name: 'Selected' }];
const settings = [apartment, { id: 'cs_id', name: 'Care Setting' }, name];

/** What the screen is opened for: the orders on offer, the one it begins with, and whom it lists. */
export const uses = {
  group: { orders: ticks, order: 'room_number', everybody: true },
  newCareSetting: { orders: ticks, order: undefined, everybody: false },
  careSetting: { orders: settings, order: 'cs_id', everybody: true },
  unassigned: { orders: settings, order: 'cs_id', everybody: false },
} as const;

export type Use = keyof typeof uses;

/** Without a draft it gives care settings to those who have none. */
export function useOf(draft: GroupDraft | undefined): Use {
  if (!draft) return 'unassigned';
  if (draft.category !== 'care_setting') return 'group';
  return draft.group_id ? 'careSetting' : 'newCareSetting';
}

interface Known {
  apartments: Readonly<Record<Id, Room>>;
  careSettings: readonly CareSetting[];
  chosen: ReadonlySet<Id>;
}

const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

/** Those whom a use lists. Who is equal in an order stands by name. */
export function inOrder(residents: readonly Resident[], use: Use, order: string | undefined, known: Known) {
  const named = residents
    .filter((resident) => uses[use].everybody || careSettingOf(resident) === undefined)
    .sort((a, b) => compare(a.name, b.name));
  if (order === 'room_number') return sortedBy(named, (one) => known.apartments[one.room_id ?? '']?.number || 'zzzz');
  if (order === 'cs_id') {
    const names = new Map(known.careSettings.map((setting) => [String(setting.id), setting.name]));
    return sortedBy(named, (one) => names.get(careSettingOf(one) ?? '') || '000000');
  }
  if (order === 'selected') {
    const isChosen = ({ id }: Resident) => known.chosen.has(id);
    return [...named.filter(isChosen), ...named.filter((one) => !isChosen(one))];
  }
  return named;
}

export const found = (residents: readonly Resident[], search: string) =>
  residents.filter(({ name }) => contains(name, search));
