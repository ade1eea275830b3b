import { useMemo, useState } from 'react';

import { isRelative } from '@/core/access/roles';
import { reminderApi } from '@/core/api/reminderApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswerAbout } from '@/core/http/useAnswer';
import { type Id, sameId } from '@/core/records/common';
import type { Reminder } from '@/core/records/reminders';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { reminderActions } from '@/core/store/reminder';

import { sorted } from '../lists/list.logic';
import { toggleNotifyMe } from '../shared/toggleNotifyMe';
import { useReminderList } from '../shared/useReminderList';

/** Those that still come, and those that don't. */
const split = (reminders: readonly Reminder[]) => ({
  active: sorted(
    'execution_time',
    reminders.filter(({ expired }) => !expired),
  ),
  expired: sorted(
    'execution_time',
    reminders.filter(({ expired }) => expired),
  ),
});

export function useResidentReminders(residentId: Id) {
  const { residentPersonalReminders: own, residentCommunityReminders: received } = useAppSelector(
    ({ reminder }) => reminder,
  );
  const isCurrent = () => sameId(getState().reminder.listedResident, residentId);
  const personalLoad = useReminderList({
    request: () => reminderApi.getResidentRemindersV3({ residentId, isGlobal: false }),
    store: (reminders) => dispatch(reminderActions.setResidentPersonalReminders(reminders)),
    listed: own,
    isCurrent,
  });
  const communityLoad = useReminderList({
    request: () => reminderApi.getResidentRemindersV3({ residentId, isGlobal: true }),
    store: (reminders) => dispatch(reminderActions.setResidentCommunityReminders(reminders)),
    listed: received,
    isCurrent,
  });

  const family = useAppSelector(({ user }) => isRelative(user.profile?.role));
  const personal = useMemo(() => split(own), [own]);
  const community = useMemo(
    () => split(family ? received.filter((one) => !one.disabled && one.notification_receipts) : received),
    [received, family],
  );
  return { personal: { ...personal, load: personalLoad }, community: { ...community, load: communityLoad } };
}

/** Of which reminders the user hears when they run. */
export function useNotifyMe(residentId: Id) {
  const { data, reload, update } = useAnswerAbout(residentId, () => reminderApi.listNotifyMe(residentId));
  /** What was just pressed shows until the server has answered. */
  const [pressed, setPressed] = useState<Record<number, boolean>>({});
  const map: Record<number, boolean> = { ...data, ...pressed };
  useBus({ reminder_v2_update: () => void reload() });
  const toggle = async (reminder_id: number) => {
    const enable = !map[reminder_id];
    setPressed((others) => ({ ...others, [reminder_id]: enable }));
    const taken = await toggleNotifyMe({ reminder_id, enable, resident_id: residentId });
    if (taken) update((now) => ({ ...now, [reminder_id]: enable }));
    if (!taken || !data) await reload();
    setPressed((all) => {
      const { [reminder_id]: _, ...others } = all;
      return others;
    });
  };
  return { map, toggle };
}
