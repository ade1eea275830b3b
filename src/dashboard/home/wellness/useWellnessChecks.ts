/*
 * Supplies a view with one resident's wellness checks, their last runs, and the map of those the
 * user is notified about. Checks and notification map are two separate loads. Bus events reload
 * only the checks, while the toggle touches only the map.
 */
import { getNotificationPerm } from '@/core/access/permissions';
import { reminderApi } from '@/core/api/reminderApi';
import { residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import type { Reminder } from '@/core/records/reminders';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { toggleNotifyMe } from '@/reminders/shared/toggleNotifyMe';

import { useHome } from '../HomeContext';
import { useStart } from '../useLoad';
import { lastRuns } from './wellness.logic';

/** The checks with the last run of each: one without the other could say that a check waits which was answered. */
async function loadChecks(resident_id: Id) {
  const checks = await residentApi.getResidentReminders({ resident_id, reminder_type: 'wellness_check' });
  const reminders = (checks.ok && checks.data.reminders) || [];
  // A failed request is passed on as it came, whereas an empty list becomes a good answer without
  // runs, so the second request never goes out with empty `reminder_ids`.
  if (!checks.ok || !reminders.length) {
    if (!checks.ok) log.error('error loading resident wellness check');
    return checks.ok ? { ...checks, data: { reminders, runs: {} } } : checks;
  }
  const runs = await residentApi.getLastExecutedDetails({
    resident_id,
    reminder_ids: reminders.map(({ id }) => id).join(','),
  });
  return runs.ok ? { ...runs, data: { reminders, runs: lastRuns(runs.data.data ?? []) } } : runs;
}

export function useWellnessChecks(residentId: Id, refresh: number) {
  const { cover } = useHome();
  const checks = useAnswer(() => loadChecks(residentId), refresh);
  const notified = useAnswer(() => reminderApi.listNotifyMe(residentId), refresh);
  useStart(async () => dispatch(userActions.setPushNotificationEnabled(await getNotificationPerm())));
  useBus({
    RESIDENT_WELLNESS_CHECK_UPDATE: (change) => sameId(change?.resident_id, residentId) && void checks.reload(),
    // Matched by check, not by resident: an id that arrives as '42' is parsed to 42 before
    // comparing, and nothing reloads while no checks are loaded.
    WELLNESS_CHECK_UPDATE: (change) =>
      checks.data?.reminders.some(({ id }) => id === Number.parseInt(String(change?.reminder_id), 10)) &&
      void checks.reload(),
  });

  const toggle = async ({ id }: Reminder) => {
    // A check that is absent from the map counts as off, so toggling it asks for on.
    const enable = !notified.data?.[id];
    const saved = await toggleNotifyMe({ reminder_id: id, enable, resident_id: residentId });
    // The map changes only once the save has succeeded; otherwise it is loaded anew.
    if (saved) notified.update((map) => ({ ...map, [id]: enable }));
    else void notified.reload();
  };
  return {
    load: checks,
    checks: checks.data?.reminders ?? [],
    runs: checks.data?.runs ?? {},
    /** Unknown until loaded: a switch must not claim to be off. */
    notified: notified.data,
    toggleNotifyMe: (check: Reminder) => void cover(toggle(check)),
  };
}
