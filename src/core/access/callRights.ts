import type { LinkedResident } from '@/core/records/residents';
import { isPassiveMode } from '@/core/records/tvBox';
import type { UserRole } from '@/core/records/user';
import { openRecordSelector } from '@/core/residents/openRecord';
import type { RootState } from '@/core/store/appStore';

import { isUserAnAdmin } from './roles';

/**
 * Whether the user still has the right to calls of this type to the resident. Staff always have it: they call back residents
 * who asked for help. A TV in a passive mode takes only AutoConnect calls, so there the right to other calls doesn't matter.
 */
export function keepsCalls(
  role: UserRole | undefined,
  callType: 'normal' | 'autoConnect',
  resident: Partial<LinkedResident> = {},
) {
  if (isUserAnAdmin(role)) return true;
  const { allow_video_call, allow_auto_connect_bool, usage_mode } = resident;
  if (callType === 'normal') return allow_video_call !== false;
  return allow_auto_connect_bool !== false && (allow_video_call !== false || isPassiveMode(usage_mode));
}

/** Whether the user's calls to the open resident may connect without an answer. */
export function canAutoConnectSelector(state: RootState) {
  const { user, navigation } = state;
  return (
    navigation.resident?.canAutoConnect === true &&
    keepsCalls(user.profile?.role, 'autoConnect', openRecordSelector(state))
  );
}
