import { isUserAnAdmin } from '@/core/access/roles';
import type { LinkedResident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import type { UserRole } from '@/core/records/user';
import type { OpenResident } from '@/core/store/tasks';

/** The open resident as their screens read them; who lives in no known apartment has no room. */
export const openRecord = (
  resident: LinkedResident,
  apmt: Room | undefined,
  role: UserRole | undefined,
): OpenResident => ({
  residentId: resident.id,
  admin: isUserAnAdmin(role),
  role,
  room: apmt
    ? {
        number: apmt.number,
        key: `${apmt.id}_${resident.id}`,
        room_id: apmt.id,
        type: 'resident',
        room_name: apmt.display_name,
        resident_id: resident.id,
        resident_name: resident.name,
        name: resident.name,
        img_url: resident.profile_picture?.url,
      }
    : null,
});
