import type { BusMap, BusMessage } from '@/core/bus/busMap';
import { messageService } from '@/core/bus/messageService';
import { type Id, sameId } from '@/core/records/common';
import { appStorage } from '@/core/storage/appStorage';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

// What a push tells stands on the phone until a screen has shown it, perhaps only after the next start.

const append = (key: string, text = '') => appStorage.change<string[]>(key, (list) => [...(list ?? []), text]);

/** A notice of a deletion may come late, when somebody else uses the phone. */
async function isForUser({ deleted }: BusMap['ACCOUNT_DELETE']) {
  return !deleted || deleted.toLowerCase() === (await appStorage.getUser())?.email?.toLowerCase();
}

async function noteSelfDelete({ deleted, deleted_by }: BusMap['ACCOUNT_DELETE']) {
  if (deleted === deleted_by) await appStorage.setItem('self_delete', 'true');
}

type OfflinePlug = BusMap['MSP_DISCONNECTED'];
const PLUGS = 'smart_plug_status';

export const offlinePlugs = async () => (await appStorage.get<OfflinePlug[]>(PLUGS)) ?? [];

export async function noteOfflinePlug(plug: OfflinePlug) {
  await appStorage.change<OfflinePlug[]>(PLUGS, (plugs) =>
    plugs?.some(({ switch_id }) => sameId(switch_id, plug.switch_id)) ? plugs : [...(plugs ?? []), plug],
  );
  dispatch(userActions.setSmartPlugOffline(true));
}

/** The plug is back, or the user knows of it. */
export async function forgetOfflinePlug(switchId: Id) {
  const left = await appStorage.change<OfflinePlug[]>(PLUGS, (plugs) =>
    (plugs ?? []).filter(({ switch_id }) => !sameId(switch_id, switchId)),
  );
  dispatch(userActions.setSmartPlugOffline(Boolean(left?.length)));
}

export async function noteDeletedLink(link: BusMap['RESIDENT_RELATIVE_DELETE']) {
  if (!(await isForUser(link))) return;
  await noteSelfDelete(link);
  await append('linked_resident_name', link.resident_name);
  await append('delink_email', link.deleted_by);
  await appStorage.setItem('link_deleted', 'true');
  dispatch(userActions.setAccountDeleted(true));
}

export async function noteDeletedAccount(account: BusMap['ACCOUNT_DELETE']) {
  if (!(await isForUser(account))) return;
  await noteSelfDelete(account);
  await appStorage.setItem('account_deleted', 'true');
  await appStorage.setItem('deleted_by_email', account.deleted_by ?? '');
  dispatch(userActions.setAccountDeleted(true));
}

export async function noteBattery(type: string, residentId: Id) {
  await appStorage.setItem('remote_battery_type', type);
  await appStorage.setItem('remote_battery_type_resident_id', residentId);
  // A home that is open already has looked there.
  messageService.send({ type, payload: { resident_id: residentId } } as BusMessage);
}
