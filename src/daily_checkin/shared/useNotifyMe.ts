/*
 * Loads whether the user wants to be notified about one reminder and saves changes to it. The
 * answer is a map keyed by reminder id. A successful save writes the new value into that map, and
 * a failed one loads it anew, so notify follows the server instead of the tap.
 */
import { useState } from 'react';

import { reminderApi } from '@/core/api/reminderApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import { toggleNotifyMe } from '@/reminders/shared/toggleNotifyMe';

/** Whether the user is told about a check-in; undefined while that isn't known. */
export function useNotifyMe(resident_id: Id, reminder_id: number, refresh: number) {
  const { data, update, reload } = useAnswer(
    () => reminderApi.getReminderNotifyMe(resident_id, reminder_id),
    reminder_id,
    refresh,
  );
  const [saving, setSaving] = useState(false);

  const toggle = async (enable: boolean) => {
    setSaving(true);
    const saved = await toggleNotifyMe({ resident_id, reminder_id, enable });
    setSaving(false);
    // Runs only after the server has accepted the change; copying the map keeps the entries of
    // other reminders.
    if (saved) update((map) => ({ ...map, [reminder_id]: enable }));
    else void reload();
  };
  // Once the map is there, an id it lacks reads as false. Undefined is left for a map that hasn't
  // arrived, which keeps the switch from being drawn too early.
  return {
    notify: data && Boolean(data[reminder_id]),
    saving,
    toggleNotifyMe: (enable: boolean) => void toggle(enable),
  };
}
