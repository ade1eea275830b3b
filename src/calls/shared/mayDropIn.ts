import { allows } from '@/core/access/allows';
import { isUserAnAdmin } from '@/core/access/roles';
import type { Id } from '@/core/records/common';
import { openRecordSelector } from '@/core/residents/openRecord';
import type { RootState } from '@/core/store/appStore';
import { ccFwPermSelector } from '@/core/store/user';

/** Whether the user may look into the room of this TV box of the open resident without being let in. */
export function mayDropIn(state: RootState, switchId: Id) {
  const { room, user } = state;
  const resident = openRecordSelector(state);
  return (
    !isUserAnAdmin(user.profile?.role) &&
    allows({ module: 'RemoteRemote', facility: 'show_drop_in' }, user) &&
    resident?.control_tv !== false &&
    resident?.drop_in !== false &&
    (room.apmtSwitchesMap[resident?.room_id ?? '']?.switch_ids.includes(switchId) ?? false) &&
    ccFwPermSelector(user, 'drop_in', room.switchStateDocs[switchId]?.release_version)
  );
}
