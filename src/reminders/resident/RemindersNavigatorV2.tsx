import { isUserAnAdmin } from '@/core/access/roles';
import type { ScreenProps } from '@/core/routes/area';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';

import { FlowContext, flows } from '../draft/flow';
import { Allowed } from '../parts/Allowed';

const toResident = () => navigateTo('RESIDENT_INDEX');

/** A resident's reminders. */
export function RemindersNavigatorV2({ Navigator }: ScreenProps) {
  const mayWrite = useAppSelector(({ navigation, resident, user }) => {
    const { set_reminders } = residentSelector(resident, navigation.resident?.residentObj?.id) ?? {};
    return isUserAnAdmin(user.profile?.role) || set_reminders !== false;
  });
  return (
    <Allowed
      permission={{ role: 'private_reminders', facility: 'show_reminders', module: 'Reminder', xtra: mayWrite }}
      leave={toResident}
    >
      <FlowContext value={flows.resident}>
        <Navigator />
      </FlowContext>
    </Allowed>
  );
}
