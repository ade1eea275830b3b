import { runtime } from '@/core/config/runtime';
import { log } from '@/core/logging/log';
import type { authUser } from '@/core/records/user';
import { keyValueStore } from '@/platform/keyValueStore';

const USER = 'mirunUser';
const ENV = 'env';

/** Keys with a fixed meaning: nothing that arrives from outside may name one of them as its own. */
export const fixedKeys = [
  USER,
  ENV,
  'prevCommunity',
  'searchesResidents',
  'callData',
  'ringingCall',
  'unsentCallEnds',
  'unfinished',
  'smart_plug_status',
  'account_deleted',
  'deleted_by_email',
  'self_delete',
  'link_deleted',
  'linked_resident_name',
  'delink_email',
  'remote_battery_type',
  'remote_battery_type_resident_id',
  'isSwitchInstallInProgress',
  'vantix_session_count',
  'servicePlanEndDate',
  'dont_ask_notif_permission',
] as const;

const tokenIn = (text: string | null) => (text ? (JSON.parse(text) as authUser).auth_token : undefined);

async function guarded<Result>(
  work: () => Promise<Result>,
  report: (error: unknown) => void,
): Promise<Result | undefined> {
  try {
    return await work();
  } catch (error) {
    report(error);
    return undefined;
  }
}

const logged =
  (level: 'debug' | 'error', ...text: string[]) =>
  (error: unknown) =>
    log[level](...text, error);

const changes = new Map<string, Promise<unknown>>();

export const appStorage = {
  getUser: () =>
    guarded<authUser | null>(
      async () => {
        const text = await keyValueStore.get(USER);
        return text ? (JSON.parse(text) as authUser) : null;
      },
      logged('debug', 'Error getting user object'),
    ),
  storeUser: (user: authUser) =>
    guarded(() => keyValueStore.set(USER, JSON.stringify(user)), logged('debug', 'Error stroing user object')),
  /** Calls back when another tab of the browser has signed somebody in or out. */
  onOtherUser: (listener: () => void) =>
    keyValueStore.onChangeElsewhere(USER, (now, before) => {
      if (tokenIn(now) !== tokenIn(before)) listener();
    }),
  removeUser: () => guarded(() => keyValueStore.remove(USER), logged('debug', 'Error deleting user object')),

  storeEnv: (name: string) => guarded(() => keyValueStore.set(ENV, name), logged('debug', 'Error stroing env')),
  getEnv: () =>
    guarded(async () => (await keyValueStore.get(ENV)) || runtime.env, logged('debug', 'Error getting env')),

  /** A text is written as it is, anything else as JSON. */
  store(key: string, value: unknown) {
    log.debug('Storage:store', key, value);
    const text = typeof value === 'string' ? value : JSON.stringify(value);
    return guarded(() => keyValueStore.set(key, text), logged('error', 'Error store Data:'));
  },
  /** Always parses: for what `store` wrote as JSON. */
  get: <Value>(key: string, removeAfterReading = false) =>
    guarded<Value | null>(
      async () => {
        const text = await keyValueStore.get(key);
        log.debug('Storage:get:', key, text);
        if (removeAfterReading) void appStorage.remove(key);
        return text === null ? null : (JSON.parse(text) as Value);
      },
      logged('error', 'Error get Store Data:'),
    ),
  remove: (key: string) => guarded(() => keyValueStore.remove(key), logged('error', 'Error remove Store Data:')),

  setItem: (key: string, text: string) =>
    guarded(() => keyValueStore.set(key, text), logged('error', 'Error setting item', key)),
  getItem: (key: string) => guarded(() => keyValueStore.get(key), logged('error', 'Error getting item', key)),

  /** Reads, changes and writes a JSON value without losing a change that another one makes meanwhile. Nothing removes it. */
  change<Value>(key: string, next: (value: Value | null) => Value | null): Promise<Value | null> {
    const change = async () => {
      const text = await appStorage.getItem(key);
      let value: Value | null = null;
      try {
        value = text ? (JSON.parse(text) as Value) : null;
      } catch (error) {
        log.error('Unreadable stored value is replaced', key, error);
      }
      const changed = next(value);
      if (changed === null) await appStorage.remove(key);
      else await appStorage.setItem(key, JSON.stringify(changed));
      return changed;
    };
    const result = (changes.get(key) ?? Promise.resolve()).catch(() => undefined).then(change);
    changes.set(key, result);
    return result;
  },
};
