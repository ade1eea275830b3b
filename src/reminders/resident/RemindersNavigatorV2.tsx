import { useLayoutEffect } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { sameId } from '@/core/records/common';
import type { ScreenProps } from '@/core/routes/area';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { reminderActions } from '@/core/store/reminder';
import { residentSelector } from '@/core/store/resident';

import { FlowContext, flows } from '../draft/flow';
import { Allowed } from '../parts/Allowed';

const toResident = () => navigateTo('RESIDENT_INDEX');

/** The lists in the store are one resident's. Once another's have taken their place, these screens begin anew. */
function useListing() {
  const id = useAppSelector(({ navigation }) => navigation.resident?.residentObj?.id ?? '');
  useLayoutEffect(() => {
    dispatch(reminderActions.listResident(id));
  }, [id]);
  return useAppSelector(({ reminder }) => (sameId(reminder.listedResident, id) ? reminder.listing : undefined));
}

/** A resident's reminders. */
export function RemindersNavigatorV2({ Navigator }: ScreenProps) {
  const listing = useListing();
  const mayWrite = useAppSelector(({ navigation, resident, user }) => {
    const { set_reminders } = residentSelector(resident, navigation.resident?.residentObj?.id) ?? {};
    return isUserAnAdmin(user.profile?.role) || set_reminders !== false;
  });
  return (
    <Allowed
      permission={{ role: 'private_reminders', facility: 'show_reminders', module: 'Reminder', xtra: mayWrite }}
      leave={toResident}
    >
      <FlowContext value={flows.resident}>{listing === undefined ? null : <Navigator key={listing} />}</FlowContext>
    </Allowed>
  );
}
