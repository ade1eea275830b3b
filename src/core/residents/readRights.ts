import { isUserAnAdmin } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { rememberAsker } from '@/core/community/asker';
import { fetchNonAdminRoomStatus } from '@/core/community/loadCommunity';
import { tell } from '@/core/dialogs/tell';
import { same } from '@/core/forms/editsOf';
import { sameId } from '@/core/records/common';
import { toLinkedResident } from '@/core/records/linkedResident';
import type { LinkedResident } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { atMost } from '@/core/time/atMost';

/**
 * Nobody tells the app when a family's rights are withdrawn or given back, or staff change the resident's record: it asks before
 * somebody's TV or camera goes on, and now and then. Gives back the resident as of now, nothing once the family has lost the
 * link. Without an answer holds what is known.
 */
export async function readRights(resident: LinkedResident): Promise<LinkedResident | undefined> {
  const { profile, selectedCommunityId } = getState().user;
  if (isUserAnAdmin(profile?.role)) return resident;
  const sameCommunity = rememberAsker();
  const links = await atMost(clientApi.getResidents(selectedCommunityId));
  if (!sameCommunity()) return resident;
  // With the last link, the community is closed to them.
  if (links?.status === 403) return undefined;
  if (!links?.ok) return resident;
  const link = links.data.data.find((one) => sameId(one.resident.id, resident.id));
  if (!link) {
    dispatch(residentActions.removeResident({ id: resident.id }));
    return undefined;
  }
  // The user's own names for the resident stay where the answer doesn't tell them.
  const { nick_name, relation_family } = resident;
  const linked = toLinkedResident({ nick_name, relation_family, ...link });
  const now = { ...linked, room_id: linked.room_id || resident.room_id };
  // Only what others have changed: what was saved here while the answer was on its way is newer.
  const news = Object.entries(now).filter(([field, value]) => !same(value, resident[field as keyof typeof now]));
  dispatch(residentActions.patchResident({ id: resident.id, data: Object.fromEntries(news) }));
  // Families aren't told of a move either. By its id alone, the new apartment would seem to have no TV box.
  if (!sameId(now.room_id, resident.room_id)) fetchNonAdminRoomStatus(getState().resident.residents);
  return { ...resident, ...now };
}

export const tellNoRight = (heading: string, deed: string) =>
  tell(heading, `You can’t ${deed} at the moment. The community or a Contact Admin can tell you more.`);
