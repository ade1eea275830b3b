import { isUserAnAdmin } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { sameId } from '@/core/records/common';
import { toLinkedResident } from '@/core/records/linkedResident';
import type { LinkedResident } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { inTime } from '@/dashboard/shared/inTime';

/**
 * Nobody tells the app when a family's rights are withdrawn or given back: it asks before somebody's TV or camera goes on.
 * Gives back the resident with the rights of now, nothing once the family has lost the link. Without an answer holds what
 * is known.
 */
export async function readRights(resident: LinkedResident): Promise<LinkedResident | undefined> {
  const { profile, selectedCommunityId } = getState().user;
  if (isUserAnAdmin(profile?.role)) return resident;
  const links = await inTime(clientApi.getResidents(selectedCommunityId));
  if (!links.ok) return resident;
  const link = links.data.data.find((one) => sameId(one.resident.id, resident.id));
  if (!link) return undefined;
  // A move is followed elsewhere, with the TV boxes of the new place.
  const now = { ...toLinkedResident(link), room_id: resident.room_id };
  dispatch(residentActions.patchResident({ id: resident.id, data: now }));
  return now;
}
