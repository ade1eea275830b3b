import { useState } from 'react';

import { useBus } from '@/core/bus/useBus';
import { forgetOfflinePlug, offlinePlugs } from '@/core/push/notices';
import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { appStorage } from '@/core/storage/appStorage';
import { useAppSelector } from '@/core/store/appStore';
import { apmtWarningSelector } from '@/core/store/room';

import { useStart } from '../useLoad';

// Notices that came by push stay on the phone until somebody has read them.

const BATTERY = 'remote_battery_type';
const BATTERY_OF = 'remote_battery_type_resident_id';

const storedBattery = async (residentId: Id) =>
  sameId(await appStorage.getItem(BATTERY_OF), residentId) ? (await appStorage.getItem(BATTERY)) || '' : '';

/** How low the batteries of this resident's remote are, as long as it is news. */
export function useBatteryNotice(residentId: Id) {
  const [batteryStatus, setBatteryStatus] = useState('');
  useStart(async (stillWanted) => {
    const stored = await storedBattery(residentId);
    if (stored && stillWanted()) setBatteryStatus(stored);
  }, residentId);
  const note = (change: { resident_id?: Id } | undefined, { type }: { type: string }) => {
    if (sameId(change?.resident_id, residentId)) setBatteryStatus(type);
  };
  useBus({ BATTERY_LEVEL_LOW: note, BATTERY_LEVEL_VERY_LOW: note });

  const close = async () => {
    setBatteryStatus('');
    if (!(await storedBattery(residentId))) return;
    await appStorage.setItem(BATTERY, '');
    await appStorage.setItem(BATTERY_OF, '');
  };
  return { batteryStatus, close: () => void close() };
}

/** The next of the resident's rooms whose smart plug has lost its connection and still hasn't got it back. */
export function useOfflinePlug({ room_id: roomId = '', admin }: LinkedResident) {
  const [plugs, setPlugs] = useState<readonly { switch_id: Id }[]>([]);
  const someOffline = useAppSelector(({ user }) => user.smartPlugOffline);
  useStart(async (stillWanted) => {
    const stored = await offlinePlugs();
    if (stillWanted()) setPlugs(stored);
  }, someOffline);

  const plug = useAppSelector(({ room }) =>
    plugs.find(({ switch_id }) => apmtWarningSelector(room, roomId, [switch_id]).msp_disconnected),
  );
  const place = useAppSelector(({ room }) =>
    room.apmtSwitchesMap[roomId]?.facility_sub_room_switches.find(
      ({ switch_ids }) => plug && switch_ids.includes(plug.switch_id),
    ),
  );
  const concerned = useAppSelector(({ user }) => admin === true && Boolean(user.facilityConfig?.show_dth_setup?.show));

  const close = async () => {
    if (!plug) return;
    await forgetOfflinePlug(plug.switch_id);
    setPlugs(await offlinePlugs());
  };
  return {
    offlineIn: concerned && plug ? place?.facility_sub_room.name || 'room' : undefined,
    close: () => void close(),
  };
}
