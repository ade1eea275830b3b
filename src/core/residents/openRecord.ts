import { isUserAnAdmin } from '@/core/access/roles';
import { type Id, sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import type { UserRole } from '@/core/records/user';
import { getState } from '@/core/store/access';
import { type RootState, useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

// The resident whose screens are open. Another one may be open by the time an answer comes.

/** Empty while nobody is open. */
export const openIdSelector = ({ navigation }: RootState): Id => navigation.resident?.residentObj?.id ?? '';
/** The resident as the community's list has them now or, if they aren't in it, as they were opened. */
export const openRecordSelector = ({ navigation, resident }: RootState): LinkedResident | undefined => {
  const opened = navigation.resident?.residentObj ?? undefined;
  return residentSelector(resident, opened?.id) ?? opened;
};

export const useOpenId = () => useAppSelector(openIdSelector);
export const useOpenRecord = () => useAppSelector(openRecordSelector);
export const isOpen = (residentId: Id) => sameId(openIdSelector(getState()), residentId);

/** What a resident's screens find in the store; without a `room` if the apartment isn't known. */
export const openedAs = (resident: LinkedResident, apmt: Room | undefined, role: UserRole | undefined) => ({
  residentObj: resident,
  resObj: {
    residentId: resident.id,
    admin: isUserAnAdmin(role),
    role,
    room: apmt
      ? {
          number: apmt.number,
          key: `${apmt.id}_${resident.id}`,
          room_id: apmt.id,
          type: 'resident' as const,
          room_name: apmt.display_name,
          resident_id: resident.id,
          resident_name: resident.name,
          name: resident.name,
          img_url: resident.profile_picture?.url,
        }
      : null,
  },
});
