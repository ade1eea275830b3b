/*
 * Turns a box's switch state into On, Off or Unknown: the hook reads the record and the user from
 * the store and hands the decision to a pure function.
 */
import type { Id } from '@/core/records/common';
import type { switchStateDoc } from '@/core/records/rooms';
import { openResident } from '@/core/residents/openResident';
import { useAppSelector } from '@/core/store/appStore';
import { switchStateSelector } from '@/core/store/room';

export type tvPowerStatus = 'On' | 'Off' | 'Unknown';

/** Newer boxes know it by themselves, for older ones the smart plug has to be there. */
export function powerStatusOf(doc: switchStateDoc | undefined, knowsItself: boolean): tvPowerStatus {
  const power = doc?.power_state;
  // A missing msp_status becomes NaN and so counts as unknown; a known status leaves it to
  // power_state to tell On from Off.
  const known = knowsItself ? power === 0 || power === 1 : [1, 2].includes(Number(doc?.msp_status));
  if (!known) return 'Unknown';
  return power === 1 ? 'On' : 'Off';
}

export const useTvPowerStatus = (ccId: Id) =>
  useAppSelector(({ room, user }) => {
    const doc = switchStateSelector(room, ccId);
    return powerStatusOf(doc, openResident.checkPowerState(user, doc?.release_version));
  });
