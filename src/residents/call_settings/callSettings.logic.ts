import type { CallLists } from '@/community/shared/callLists.logic';
import type { Permission } from '@/core/access/allows';

export type Level = 'resident-prefs' | 'facility-prefs';

/** A row as the server describes it: a kind of call, or in a section about AutoConnect the role of a caller. */
export interface CallItem {
  name: string;
  /** What the row switches; the first decides what it shows. */
  value: string[];
  /** Must be on before. */
  depends?: string;
  permission?: Permission;
}

export interface CallSection {
  title?: string;
  ctx_title?: Partial<Record<Level, string>>;
  /** Words of the heading. */
  toBold?: string[];
  permission?: Permission;
  auto_connect?: boolean;
  items: CallItem[];
}

const coupled = ['ADMIN', 'STAFF', 'FAMILY'];
const incoming = (role: string) => `FROM_${role}`;
const roleFrom = (option: string) => coupled.find((role) => incoming(role) === option);
const without = (list: readonly string[], ...gone: (string | undefined)[]) =>
  list.filter((entry) => !gone.includes(entry));
const first = ({ value }: CallItem) => value[0] ?? '';

/** How a row shows. `allowed` is what the level above has on: only that can be switched. */
export function callRow(item: CallItem, auto: boolean, level: Level, chosen: CallLists, allowed: CallLists) {
  const value = first(item);
  const available = (auto ? allowed.autoConnect : allowed.options).includes(value);
  const needed = auto ? incoming(value) : coupled.map(incoming).find((option) => option.slice(5) === value.slice(3));
  const lacksIncoming =
    available && (auto || value.startsWith('TO_')) && needed !== undefined && !chosen.options.includes(needed);
  const on = auto
    ? chosen.autoConnect.includes(value) && chosen.options.includes(incoming(value))
    : chosen.options.includes(value);
  return {
    on: available && on,
    disabled: !available,
    info: lacksIncoming || (level === 'resident-prefs' && !available),
  };
}

/** Why a row can't be had: the community has it off, or calls have to come in first. */
export function reasonOf(item: CallItem, level: Level, chosen: CallLists, allowed: CallLists) {
  const value = first(item);
  if (level === 'resident-prefs' && roleFrom(value) && !allowed.options.includes(value)) return 'community';
  const { depends } = item;
  if (depends !== undefined && !(chosen.options.includes(depends) && allowed.options.includes(depends)))
    return 'incoming';
  return 'community';
}

/** The lists after a row was switched; nothing when calls have to come in first. */
export function toggleCall(
  item: CallItem,
  auto: boolean,
  on: boolean,
  level: Level,
  { options, autoConnect }: CallLists,
): CallLists | undefined {
  if (auto) {
    const role = first(item);
    if (!options.includes(incoming(role))) return undefined;
    return { options, autoConnect: on ? [...without(autoConnect, role), role] : without(autoConnect, role) };
  }
  const roles = item.value.map(roleFrom).filter((role) => role !== undefined);
  if (!on)
    return {
      options: without(options, ...item.value, ...roles.map((role) => `TO_${role}`)),
      autoConnect: without(autoConnect, ...roles),
    };
  if (item.depends && !options.includes(item.depends)) return undefined;
  return {
    options: [...without(options, ...item.value), ...item.value],
    // Who may call again isn't put through at once.
    autoConnect: level === 'resident-prefs' ? without(autoConnect, ...roles) : autoConnect,
  };
}

/** Residents and their families can always call each other. */
export const withFamily = (options: readonly string[]) => [...new Set([...options, 'TO_FAMILY', 'FROM_FAMILY'])];
