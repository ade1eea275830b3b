import { allows } from '@/core/access/allows';
import { isUserAnAdmin } from '@/core/access/roles';
import type { Id } from '@/core/records/common';
import type { RootState } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

/** Whether the user gets into a resident's reminders; their link may forbid it to relatives. */
export const mayOpenReminders = ({ resident, user }: RootState, residentId: Id | undefined) =>
  allows(
    {
      role: 'private_reminders',
      facility: 'show_reminders',
      module: 'Reminder',
      xtra: isUserAnAdmin(user.profile?.role) || residentSelector(resident, residentId)?.set_reminders !== false,
    },
    user,
  );
